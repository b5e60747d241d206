/*
 * Turns path text into a flat list of drawing steps. ParsePath cuts the text in front of the
 * command letters, ParseToken splits a piece into its letter and its numbers, and AddElements maps
 * the numbers by position onto an SvgPathElement. Coordinates stay as written: a lower-case letter
 * only sets IsRelative, and nothing here adds up relative steps. A piece that fails throws out of
 * ParsePath, so no partial list comes back.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Common.Utility;

/// <summary>Reads outlines in the notation of SVG path data, such as "M0,0 h10 v5 h-10 z".</summary>
public static partial class SvgHelper
{
    public enum PathType
    {
        /// <summary>
        /// As the enum's zero value this is also the type of a default SvgPathElement, so
        /// reordering the enum changes what AddElements adds for text before the first command.
        /// </summary>
        MoveTo,
        Line,
        Horizontal,
        Vertical,
        CurveTo,
        SmoothCurveTo,
        QuadraticBezierCurveTo,
        SmoothQuadraticBezierCurveTo,
        EllipticalArch,
        Closepath,
    }

    /// <exception cref="ArgumentOutOfRangeException">A command lacks numbers.</exception>
    /// <exception cref="FormatException">A piece is no number.</exception>
    public static IReadOnlyList<SvgPathElement> ParsePath(string path)
    {
        var elements = new List<SvgPathElement>();
        foreach (string piece in BeforeCommand().Split(path))
        {
            // The split matches an empty place, so a text that begins with a command yields an
            // empty first piece, on which pathToken[0] would throw.
            if (piece.Length > 0)
                AddElements(ParseToken(piece), elements);
        }

        return elements;
    }

    /// <summary>
    /// Needs at least one character. The search for numbers starts at index 1, behind the letter:
    /// "h-10 " gives 'h' and -10.
    /// </summary>
    public static SvgCommand ParseToken(string pathToken) => new(
        pathToken[0],
        [.. Number().Matches(pathToken, 1).Select(number =>
            float.Parse(number.ValueSpan, NumberStyles.Float, CultureInfo.InvariantCulture))]);

    /// <summary>
    /// The lookahead takes no characters, so the letter stays at the head of its piece. E is not in
    /// the set, which keeps a number such as 1e5 whole.
    /// </summary>
    [GeneratedRegex("(?=[MZLHVCSQTAmzlhvcsqta])")]
    private static partial Regex BeforeCommand();

    /// <summary>
    /// A minus begins a new number even without a separator: "10-5" gives 10 and -5.
    /// </summary>
    [GeneratedRegex(@"-[^\s,-]*|[^\s,-]+")]
    private static partial Regex Number();

    private static void AddElements(SvgCommand command, List<SvgPathElement> elements)
    {
        var a = command.Arguments;
        bool isRelative = char.IsAsciiLetterLower(command.Command);
        elements.Add(char.ToUpperInvariant(command.Command) switch
        {
            'M' => new(PathType.MoveTo, isRelative) { X = a[0], Y = a[1] },
            'L' => new(PathType.Line, isRelative) { X = a[0], Y = a[1] },
            'H' => new(PathType.Horizontal, isRelative) { X = a[0] },
            'V' => new(PathType.Vertical, isRelative) { Y = a[0] },
            'C' => new(PathType.CurveTo, isRelative) { X1 = a[0], Y1 = a[1], X2 = a[2], Y2 = a[3], X = a[4], Y = a[5] },
            'S' => new(PathType.SmoothCurveTo, isRelative) { X2 = a[0], Y2 = a[1], X = a[2], Y = a[3] },
            'Q' => new(PathType.QuadraticBezierCurveTo, isRelative) { X1 = a[0], Y1 = a[1], X = a[2], Y = a[3] },
            'T' => new(PathType.SmoothQuadraticBezierCurveTo, isRelative) { X = a[0], Y = a[1] },
            'A' => new(PathType.EllipticalArch, isRelative)
            {
                RX = a[0],
                RY = a[1],
                XAxisRotation = a[2],
                LargeArchFlag = a[3] > 0,
                SweepFlag = a[4].ToString(CultureInfo.InvariantCulture),
                X = a[5],
                Y = a[6],
            },
            'Z' => new(PathType.Closepath, isRelative),
            _ => default, // what stands before the first command
        });

        // With "m0,0 10,0 0,5" the switch has used the first pair; the loop below adds two
        // relative lines, 10,0 and 0,5.
        if (command.Command is not ('M' or 'm'))
            return;

        // Further points of a move are lines.
        for (int i = 2; i < a.Count; i += 2)
            elements.Add(new(PathType.Line, isRelative) { X = a[i], Y = a[i + 1] });
    }

    public sealed record SvgCommand(char Command, List<float> Arguments);

    /// <summary>The end point X, Y, the control points before it and the shape of an arc, as far as the type has them.</summary>
    public readonly record struct SvgPathElement(PathType Type, bool IsRelative)
    {
        public float X { get; init; }

        public float Y { get; init; }

        public float X1 { get; init; }

        public float Y1 { get; init; }

        public float X2 { get; init; }

        public float Y2 { get; init; }

        public float RX { get; init; }

        public float RY { get; init; }

        public float XAxisRotation { get; init; }

        public bool LargeArchFlag { get; init; }

        public string? SweepFlag { get; init; }
    }
}
