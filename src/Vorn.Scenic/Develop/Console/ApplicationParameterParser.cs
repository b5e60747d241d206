using System.Numerics;
using System.Text.RegularExpressions;

namespace Vorn.Scenic;

public static partial class ApplicationParameterParser
{
    /// <summary>Three numbers, each with a point: "(-1.25,2.0,.5)".</summary>
    [ConsoleParameterParser(typeof(Vector3))]
    public static Vector3? ParseVector3(string value) =>
        Number().Matches(value).Select(match => ConsoleDefaultParameters.ParseFloat(match.Value)).ToList() is [{ } x, { } y, { } z]
            ? new Vector3(x, y, z)
            : null;

    /// <summary>The class of scripts that has this name.</summary>
    [ConsoleParameterParser(typeof(Type))]
    public static Type? ParseSceneScript(string value) =>
        ComponentTypes.Named(value).FirstOrDefault(type => type.IsAssignableTo(typeof(SceneScript)));

    [GeneratedRegex("-?[0-9]*[.][0-9]+")]
    private static partial Regex Number();
}
