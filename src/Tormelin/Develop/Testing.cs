using System.Collections;

namespace Tormelin;

/// <summary>A panel for developers that tries the loading of icons and bundles.</summary>
public sealed class Testing : SceneScript
{
    private const string Ending = ".scenic3d";

    // In UI units for each step of an icon's quality.
    private const float IconSize = 0.8f;

    private static readonly string[] icons = ["icon_apples01", "icon_bar_iron01", "icon_bell01", "icon_board01"];
    private static readonly int[] qualities = [40, 80];

    public UiButton Test = null!;

    /// <summary>Gets all that was loaded.</summary>
    public UIRepositionGrid Shelf = null!;

    /// <summary>The main asset of each is shown when it has arrived.</summary>
    public List<AssetRequest> Web { get; } = [];

    /// <summary>The file name of a bundle.</summary>
    public static string FormatPath(string name)
    {
        string file = name.Replace("/", "__", StringComparison.Ordinal).Replace("\\", "__", StringComparison.Ordinal) + Ending;
        return OperatingSystem.IsIOS() ? file.Replace("@", "%40", StringComparison.Ordinal) : file;
    }

    /// <summary>The address of a bundle.</summary>
    public static string GetFilePath(string name)
    {
        string data = Path.TrimEndingDirectorySeparator(Assets.Root), file = FormatPath(name);
        return OperatingSystem.IsIOS() ? $"file://{data}/Raw/{file}"
            : OperatingSystem.IsBrowser() ? $"{data}/StreamingAssets/{file}"
            : OperatingSystem.IsAndroid() ? $"jar:file://{data}!/assets/{file}"
            : $"file://{data}/StreamingAssets/{file}";
    }

    /// <summary>A routine that shows every blueprint of a bundle. All bundles lie in the content, so only the name counts.</summary>
    public IEnumerator LoadByWeb(string url)
    {
        using var request = new AssetRequest(Uri.UnescapeDataString(Path.GetFileNameWithoutExtension(url)));
        while (!request.Done)
            yield return null;
        foreach (var (_, asset) in request.Assets)
            Show(asset);
    }

    protected override void OnCreate() => Test.Clicked.Add(ShowIcons);

    protected override void OnUpdate()
    {
        for (int i = Web.Count - 1; i >= 0; i--)
        {
            if (!Web[i].Done)
                continue;
            Show(Web[i].Main);
            Web[i].Dispose();
            Web.RemoveAt(i);
        }
    }

    private void Show(object? asset) => (asset as SceneObject)?.Clone(Shelf.Object);

    private void ShowIcons()
    {
        foreach (string icon in icons)
        {
            foreach (int quality in qualities)
            {
                var sprite = new SceneObject($"{icon}@{quality}x", Shelf.Object).Add<UiSprite>();
                (sprite.SpriteName, sprite.Width, sprite.Height) = (icon, quality * IconSize, quality * IconSize);
            }
        }

        Shelf.Reposition();
    }
}
