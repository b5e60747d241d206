namespace Tormelin;

/// <summary>
/// The layers into which windows open, from back to front, and the places between them where the playfield hears the player:
/// what a window in front keeps for itself does not reach those behind it.
/// </summary>
public sealed class WindowLayers
{
    private static readonly string[] popups = ["popup_lower", "popup", "popup_upper", "popup_levelup", "special", "system"];

    private readonly ScenicWindowManager manager;

    public WindowLayers(ScenicWindowManager manager)
    {
        this.manager = manager;
        AddLayer("default");
        AddSlot("default", CameraMovement);
        AddSlot("default", Playfield);
        AddSlot("default", TileObjects);
        AddSlot("default", Icons);
        manager.CreateAttachedElement("hud", "default");

        AddLayer("edit_offer_anchor");
        EditOffer = CreateEditLayer("edit_offer");
        AddSlot("edit_offer", CameraMovement);

        AddLayer("edit_select_anchor");
        EditSelect = CreateEditLayer("edit_select");
        AddSlot("edit_select", CameraMovement);
        AddSlot("edit_select", TileObjects);

        AddLayer("edit_anchor");
        Edit = CreateEditLayer("edit");
        AddSlot("edit", CameraMovement);

        foreach (string name in popups)
            AddLayer(name);
        AddSlot("special", CameraFocus);
    }

    /// <summary>What a window's blueprint may name as its <see cref="WidgetWindow.TargetParent"/>.</summary>
    public static IReadOnlyList<string> Names { get; } =
        ["default", "hud", "edit_offer_anchor", "edit_offer", "edit_select_anchor", "edit_select", "edit_anchor", "edit", .. popups];

    public List<ScenicWindowElement> CameraMovement { get; } = [];

    public List<ScenicWindowElement> CameraFocus { get; } = [];

    public List<ScenicWindowElement> Playfield { get; } = [];

    public List<ScenicWindowElement> TileObjects { get; } = [];

    public List<ScenicWindowElement> Icons { get; } = [];

    /// <summary>While something new is placed; its anchor is "edit_offer_anchor".</summary>
    public ScenicWindowElement EditOffer { get; }

    /// <summary>While the player chooses what to move; its anchor is "edit_select_anchor".</summary>
    public ScenicWindowElement EditSelect { get; }

    /// <summary>While something is moved; its anchor is "edit_anchor".</summary>
    public ScenicWindowElement Edit { get; }

    private void AddLayer(string name) => manager.CreateAttachedElement(name, parentName: null);

    private void AddSlot(string layer, List<ScenicWindowElement> slots) => slots.Add(manager.CreateAttachedSlot(layer));

    /// <summary>Hangs nowhere until its mode begins, and then hides all that lies before it.</summary>
    private ScenicWindowElement CreateEditLayer(string name)
    {
        var layer = manager.CreateElement(name);
        layer.Visibility = VisibilityType.Single;
        return layer;
    }
}
