using System.Text.RegularExpressions;
using Engine;
using Tormelin;
using Vorn.Scenic;

namespace ContentTool;

/// <summary>The texts, sounds, layers and resources that blueprints name exist, and the code knows what their buttons ask for.</summary>
internal sealed partial class BlueprintsFitTheGame : IContentRule
{
    public IEnumerable<string> Faults(string folder) => Faults(folder, Content.Current, GameCode.QuotedWords);

    /// <param name="requests">What buttons can ask the code for.</param>
    public static List<string> Faults(string folder, Content content, IReadOnlySet<string> requests) =>
        BlueprintsAreWhole.Search(folder, part => Missing(part, content, requests));

    private static IEnumerable<(string What, string Name)> Missing(Component part, Content content, IReadOnlySet<string> requests)
    {
        if (part is ButtonCustomEvent { StringParameter: { Length: > 0 } request } && !requests.Contains(request))
            yield return ("code for the parameter", request);
        foreach (string tag in Values(part, "I18nTag").SelectMany(Tags).Where(tag => !content.Texts.All.ContainsKey(tag)))
            yield return ("text", tag);
        foreach (string sound in Values(part, "AudioGroupID").Where(sound => !Sounds.Has(sound)))
            yield return ("sound", sound);
        if (part is WidgetWindow { TargetParent: { Length: > 0 } layer }
            && !WindowLayers.Names.Contains(layer) && !Assets.Has<SceneObject>(layer))
        {
            yield return ("layer", layer);
        }

        if (part is ResourceCounter { Asset: { Length: > 0 } stock } && !content.Definitions.Resources.Entries.Any(it => it.Asset == stock))
            yield return ("resource with the asset", stock);
        if (part is RewardCounter { Asset: { Length: > 0 } reward } && !content.Definitions.Roots.Entries.Any(it => it.Asset == reward))
            yield return ("reward with the asset", reward);
    }

    private static AudioPlayer Sounds => Assets.Get<SceneObject>("Audio/default_audio_controller").Get<AudioPlayer>()!;

    /// <summary>By the field's name, so that a new component is checked too.</summary>
    private static IEnumerable<string> Values(Component part, string fieldName) =>
        part.GetType().GetFields().Where(field => field.Name.Contains(fieldName, StringComparison.Ordinal))
            .Select(field => field.GetValue(part)).OfType<string>().Where(value => value.Length > 0);

    /// <summary>Words without braces have to be a tag; signs and numbers are the same in every language.</summary>
    private static IEnumerable<string> Tags(string text) => text.Contains('{')
        ? OtherText().Matches(text).Select(match => match.Groups[1].Value)
        : text.Any(char.IsLetter) ? [text] : [];

    [GeneratedRegex(@"\{\{(\w+)\}\}")]
    private static partial Regex OtherText();
}
