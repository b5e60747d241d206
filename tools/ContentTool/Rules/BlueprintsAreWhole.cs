using Engine;
using Tormelin;

namespace ContentTool;

/// <summary>Every blueprint can be read, and its widgets and sprites find their pictures, fonts and styles.</summary>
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
        return root.GetAllBelow<Component>(inactive: true).SelectMany(part => Faults(part).Select(fault => $"{alias}.xml: \"{part.Object.Name}\": {fault}"));
    }

    private static IEnumerable<string> Faults(Component part)
    {
        if (part is UiSprite { SpriteName.Length: > 0 } sprite && !sprite.Knows(sprite.SpriteName))
            yield return $"there is no picture \"{sprite.SpriteName}\"";
        if (part is SpriteRenderer { Sprite.Length: > 0 } thing && UiSkin.Find(thing.Sprite, thing.Atlas) == null)
            yield return $"there is no picture \"{thing.Sprite}\" in \"{thing.Atlas}\"";
        if (part is UiLabel { Style.Length: > 0 } label && !UiSkin.HasStyle(label.Style))
            yield return $"there is no text style \"{label.Style}\"";
        if (part is UiLabel { Font.Length: > 0 } text && !File.Exists(ContentFolder.File($"fonts/{text.Font}.font")))
            yield return $"there is no font \"{text.Font}\"";
    }
}
