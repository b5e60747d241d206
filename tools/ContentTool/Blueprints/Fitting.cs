using System.Globalization;
using System.Numerics;
using Vorn.Scenic;

namespace ContentTool;

/// <summary>A small picture that a model names as its own: frames that play on it, or the ground that it lies on.</summary>
/// <param name="At">From the pivot of the model's picture, in units of the world.</param>
internal sealed record Fitting(bool Moves, string Name, float Size, Vector2 At)
{
    /// <summary>Above the lawn, below streets and shadows.</summary>
    private const int GroundQueue = 2795;

    /// <summary>Behind the smoke and the parts of the thing.</summary>
    private const float DepthStep = 0.004f;

    /// <summary>The picture that stands for it where nothing moves.</summary>
    public string FirstPicture => Moves ? $"{Name}_0" : Name;

    /// <summary>Those among a model's places, from the farthest to the nearest.</summary>
    public static List<Fitting> Find(IEnumerable<(string Kind, Vector2 At)> places) =>
    [
        .. from place in places
           let words = place.Kind.Split(':')
           where words is ["motion" or "ground", _, _]
           orderby place.At.Y descending
           select new Fitting(words[0] == "motion", words[1], float.Parse(words[2], CultureInfo.InvariantCulture), place.At),
    ];

    /// <summary>The lines for the blueprint of a thing whose picture has its pivot at the given place.</summary>
    public static string Write(List<Fitting> fittings, Vector2 pivot, ICollection<string> shadows) =>
        (fittings.Exists(fitting => fitting.Moves) ? "  <IdleMotions/>\n" : "")
        + string.Concat(fittings.Select((it, i) => it.Write(pivot, -DepthStep * (i + 1), shadows.Contains(it.FirstPicture))));

    private string Write(Vector2 pivot, float depth, bool hasShadow)
    {
        var at = pivot + At;
        string place = FormattableString.Invariant($"at=\"{at.X:0.###} {at.Y:0.###} {depth:0.###}\" scale=\"{Size} {Size} 1\"");
        if (!Moves)
            return $"  <object name=\"ground\" {place}><SpriteRenderer Sprite=\"{Name}\" Queue=\"{GroundQueue}\"/></object>\n";

        // A mirrored thing turns the depth of the outer object round; the clip moves the inner one.
        string shadow = hasShadow ? $"<SpriteRenderer Sprite=\"{FirstPicture}\" Atlas=\"shadows\"/>" : "";
        // Each is heard about every seven minutes, as forty of them live in a late castle. Grazing takes longer than pecking.
        string voice = Name.Split('-') switch
        {
            [_, "hen", ..] => "<ClipSound Voice=\"hen\" Chance=\"0.015\"/>",
            [_, ("cow" or "sheep") and var animal, ..] => $"<ClipSound Voice=\"{animal}\" Chance=\"0.04\"/>",
            _ => "",
        };
        return $"""
              <object name="{Name}" {place}>
                <object name="{IdleMotions.Motion}">
                  {shadow}<SpriteRenderer Sprite="{FirstPicture}"/>
                  <SpriteFrames Pictures="{Name}_*"/>
                  <ClipPlayer Clips="asset:Tiles/{Name.Split('-')[0]}" PlayOnEnable="false"/>{voice}
                </object>
              </object>

            """;
    }
}
