using System.Text.RegularExpressions;
using Engine;
using Tormelin;

namespace ContentTool;

/// <summary>The texts that the code names exist; so do the windows and sounds whose names begin alike.</summary>
internal sealed partial class TextsInCodeExist : IContentRule
{
    public IEnumerable<string> Faults(string folder)
    {
        Assets.Root = folder;
        GameComponents.Register();
        var sounds = Assets.Get<SceneObject>("Audio/default_audio_controller").Get<AudioPlayer>()!;
        var windows = Assets.Aliases<SceneObject>().Select(alias => alias[(alias.LastIndexOf('/') + 1)..]);
        return Faults(GameCode.Lines, [.. Content.Current.Texts.All.Keys, .. windows, .. WindowLayers.Names], sounds.Has);
    }

    public static IEnumerable<string> Faults(
        IEnumerable<(string Place, string Text)> code, IReadOnlyCollection<string> names, Func<string, bool> isSound) =>
        from line in code
        from Match match in Tag().Matches(line.Text)
        let tag = match.Groups[1].Value
        where !Exists(tag, names) && !isSound(tag)
        select $"{line.Place}: there is no text \"{tag}\"";

    /// <summary>The code puts some names together: "shop_{unit}", or "popup_" with the rest behind it.</summary>
    private static bool Exists(string tag, IReadOnlyCollection<string> names)
    {
        if (!tag.Contains('{', StringComparison.Ordinal) && !tag.EndsWith('_'))
            return names.Contains(tag);
        var pattern = new Regex($"^{Gap().Replace(tag, @"\w+")}$");
        return names.Any(pattern.IsMatch);
    }

    /// <summary>What is handed over as a text, and whatever begins as the texts of windows and messages do.</summary>
    [GeneratedRegex("""
        (?:Get(?:Text|Formatted)\(\$?|(?="(?:backup|copy|info|move|plugin|popup|reminder|review|shop|social|toast|ui)_))"([a-z][\w{}.]*)"
        """)]
    private static partial Regex Tag();

    [GeneratedRegex(@"\{[^}]*\}|(?<=_)$")]
    private static partial Regex Gap();
}
