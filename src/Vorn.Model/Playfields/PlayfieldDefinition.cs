using Common.Math;
using Common.Utility;

namespace Vorn.Model;

/// <summary>The ground on which tile objects stand.</summary>
public sealed class PlayfieldDefinition : RepositoryDefinition
{
    /// <summary>
    /// The corners of an outline. Horizontal and vertical steps always go on from the last corner, and lines and curves
    /// add nothing: outlines are drawn with "M", "H" and "V" alone.
    /// </summary>
    public static List<Vector3F> SvgToCommon(IEnumerable<SvgHelper.SvgPathElement> svgData)
    {
        var corners = new List<Vector3F>();
        foreach (var element in svgData)
        {
            var step = new Vector3F(element.X, 0, element.Y);
            if (element.Type == SvgHelper.PathType.MoveTo)
                corners.Add(step);
            else if (element.Type is SvgHelper.PathType.Horizontal or SvgHelper.PathType.Vertical)
                corners.Add(corners.LastOrDefault() + step);
        }

        return corners;
    }
}
