using System.Globalization;

namespace Tormelin;

/// <summary>Drives a small window that stands in the column of icons at the side of the screen.</summary>
/// <param name="asset">The blueprint's path. One with an anchor of its own stays where that puts it.</param>
/// <param name="sortIndex">Lower ones stand higher.</param>
public abstract class HudIconViewComponentBase(ScenicViewProxy facade, string asset, int sortIndex, I18nPlaceholders? placeholders = null)
    : ScenicPromptViewComponentBase(facade, WindowName(asset), placeholders)
{
    private UIRepositionGrid? parentView;

    protected override void OnLoadComplete()
    {
        var root = Window.Container!.Object;
        if (root.GetBelow<UiAnchor>(inactive: true) == null && (parentView = FindColumn()) != null)
        {
            root.Name = sortIndex.ToString("00000000000", CultureInfo.InvariantCulture);
            root.Transform.SetParent(parentView.Transform);
            root.ResetTransform();
        }

        base.OnLoadComplete();
        parentView?.Reposition();
    }

    protected override bool HandleBackEvent() => false;

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        parentView?.Reposition();
        parentView = null;
    }

    /// <summary>Also while a window hides the main screen, as that of a new level does just when a campaign begins.</summary>
    private UIRepositionGrid? FindColumn() => WindowManager.FindElement("UI/hud_base")?.Container?.Object
        .FindBelow("AnchorTopLeft", inactive: true)?.FindBelow("container", inactive: true)?.Get<UIRepositionGrid>();
}
