using Engine;
using Tormelin;

namespace ContentTool;

/// <summary>Every blueprint can be read, and its widgets find their pictures, fonts and styles.</summary>
internal sealed class BlueprintsAreWhole : IContentRule
{
    public IEnumerable<string> Faults(string folder)
    {
        Assets.Root = folder;
        Assets.Strict = true;
        GameComponents.Register();
        return Assets.Aliases<SceneObject>().SelectMany(FaultsOf).Distinct().ToList();
    }

    private static IEnumerable<string> FaultsOf(string alias)
    {
        SceneObject root;
        try
        {
            root = Assets.Get<SceneObject>(alias);
        }
        catch (AssetException failure)
        {
            return [failure.Message];
        }
        return root.GetAllBelow<UiWidget>(inactive: true).SelectMany(widget => Faults(widget).Select(fault => $"{alias}.xml: \"{widget.Object.Name}\": {fault}"));
    }

    private static IEnumerable<string> Faults(UiWidget widget)
    {
        if (widget is UiSprite { SpriteName.Length: > 0 } sprite && !sprite.Knows(sprite.SpriteName))
            yield return $"there is no picture \"{sprite.SpriteName}\"";
        if (widget is UiLabel { Style.Length: > 0 } label && !UiSkin.HasStyle(label.Style))
            yield return $"there is no text style \"{label.Style}\"";
        if (widget is UiLabel { Font.Length: > 0 } text && !File.Exists(ContentFolder.File($"fonts/{text.Font}.font")))
            yield return $"there is no font \"{text.Font}\"";
    }
}
