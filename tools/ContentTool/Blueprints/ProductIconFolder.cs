using System.Text;
using Output;
using Vorn.Model;

namespace ContentTool;

/// <summary>
/// For each good the icon that stands over a building when some of it lies ready. One that is written by hand counts more.
/// </summary>
internal static class ProductIconFolder
{
    private const string UnknownGood = "gift";

    public static void Make(OutputFolder output, Edition edition)
    {
        var pictures = output.Files("icons").Select(file => Path.GetFileNameWithoutExtension(file)).ToHashSet();
        foreach (string asset in edition.Definitions.Where(it => it.Group == Group.Resource).Select(it => it[Property.RootAsset])
            .OfType<string>().Distinct())
        {
            string name = $"Sprites/icon_{asset}01.xml";
            if (File.Exists($"assets/Blueprints/{name}"))
                continue;
            string blueprint = $"""
                <use blueprint="Sprites/parts/roof_bubble">
                  <set path="look/bounce/picture#UiSprite" SpriteName="{(pictures.Contains(asset) ? asset : UnknownGood)}"/>
                </use>
                """;
            output.Make($"blueprints/{name}", Encoding.UTF8.GetBytes(blueprint), file => File.WriteAllText(file, blueprint));
        }
    }
}
