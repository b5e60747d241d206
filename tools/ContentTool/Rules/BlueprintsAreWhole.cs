/*
 * Loads every blueprint and reports the names in its components that lead to nothing. Search does
 * the walk and the wording, and asks a function what each component lacks. This rule passes
 * Missing, which looks for pictures, text styles and fonts; BlueprintsFitTheGame passes a check of
 * its own through the same walk.
 */
using System.Text.RegularExpressions;
using Engine;
using Tormelin;
using Vorn.Scenic;

namespace ContentTool;

/// <summary>Every blueprint can be read, and its widgets and sprites find their pictures, fonts and styles.</summary>
internal sealed partial class BlueprintsAreWhole : IContentRule
{
    public IEnumerable<string> Faults(string folder) => Search(folder, Missing);

    /// <summary>One line for each thing that a component of a blueprint names in vain.</summary>
    public static List<string> Search(string folder, Func<Component, IEnumerable<(string What, string Name)>> lacks)
    {
        // These settings are static and stay in force after the search.
        Assets.Root = folder;
        Assets.Strict = true;
        GameComponents.Register();
        return Assets.Aliases<SceneObject>().SelectMany(alias => FaultsOf(alias, lacks)).Distinct().ToList();
    }

    private static IEnumerable<string> FaultsOf(string alias, Func<Component, IEnumerable<(string What, string Name)>> lacks)
    {
        SceneObject root;
        try
        {
            // A blueprint that fails to load gives one line with the reason, and the search goes
            // on with the next.
            root = Assets.Get<SceneObject>(alias);
        }
        catch (AssetException failure)
        {
            return [failure.Message];
        }
        // The source is read again as plain text, only to find the line number for a message.
        string[] lines = File.ReadAllLines(Path.Combine(Assets.Root, "blueprints", $"{alias}.xml"));
        // Inactive objects are searched too, so a fault in a part that starts hidden is also
        // found.
        return root.GetAllBelow<Component>(inactive: true)
            .SelectMany(lacks,
                (part, missing) =>
                    $"{alias}.xml{LineOf(missing.Name, lines)}: \"{part.Object.Name}\": there is no {missing.What} \"{missing.Name}\"");
    }

    /// <summary>None where it stands in a part that is used here.</summary>
    private static string LineOf(string name, string[] lines) =>
        Array.FindIndex(lines, line => line.Contains(name, StringComparison.Ordinal)) is >= 0 and int index ? $":{index + 1}" : "";

    private static IEnumerable<(string What, string Name)> Missing(Component part)
    {
        // An empty name means that no picture is wanted, so it is no fault.
        foreach (var (picture, atlas) in Pictures(part).Where(named => named.Picture.Length > 0 && !Exists(named.Picture, named.Atlas)))
            yield return ("picture", picture);
        if (part is UiLabel { Style.Length: > 0 } label && !UiSkin.HasStyle(label.Style))
            yield return ("text style", label.Style);
        if (part is UiLabel { Font.Length: > 0 } text && !File.Exists(ContentFolder.File($"fonts/{text.Font}.font")))
            yield return ("font", text.Font);
    }

    /// <summary>
    /// Pairs each picture name with the atlas to search; the atlas is empty where the component
    /// names none. Components of other types yield nothing, so a new type with pictures needs an
    /// arm here.
    /// </summary>
    private static IEnumerable<(string Picture, string Atlas)> Pictures(Component part) => part switch
    {
        UiSprite sprite => [(sprite.SpriteName, sprite.Atlas)],
        UIMultiSprite choice => choice.Sprites.Select(name => (name, "")),
        UiButton button => new[] { button.Normal, button.Hover, button.Pressed, button.Disabled }.Select(name => (name, "")),
        UiToggle toggle => [(toggle.On, ""), (toggle.Off, "")],
        // A widget beside it that writes the text has placeholders of its own.
        UiLabel { Markup: true } label when label.Object.Get<WidgetLabel>() == null =>
            PictureInText().Matches(label.Text).Select(match => (match.Groups[1].Value, "")),
        SpriteRenderer thing => [(thing.Sprite, thing.Atlas)],
        ParticleSystem particles => particles.Sprites.Select(name => (name, particles.Atlas)),
        // Not everything has a shadow.
        SpriteFrames frames =>
            frames.Pictures.Concat(frames.Mirrored).Select(name => (name, frames.Object.Get<SpriteRenderer>()?.Atlas ?? ""))
                .Where(named => named.Item2 != "shadows"),
        _ => [],
    };

    /// <summary>
    /// A star at the end makes the name a prefix: "smoke*" is met by "smoke1" in that atlas. If the
    /// atlas is not found, the comparison with true makes the answer false.
    /// </summary>
    private static bool Exists(string picture, string atlas) => picture.EndsWith('*')
        ? UiSkin.Atlas(atlas)?.Sprites.Any(sprite => sprite.Name.StartsWith(picture[..^1], StringComparison.Ordinal)) == true
        : UiSkin.Find(picture, atlas) != null;

    /// <summary>
    /// Takes what stands between single braces, so "Costs {coin}" gives "coin".
    /// </summary>
    [GeneratedRegex(@"\{([^{}]+)\}")]
    private static partial Regex PictureInText();
}
