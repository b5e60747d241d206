using System.Reflection;

namespace Vorn.Scenic;

/// <summary>What the build was given beside the sources, see Keys.props. Never log any of it.</summary>
public static class BuildSettings
{
    /// <param name="assembly">The one that was built with the setting.</param>
    public static string Get(string name, Assembly? assembly = null) =>
        (assembly ?? typeof(BuildSettings).Assembly).GetCustomAttributes<AssemblyMetadataAttribute>()
            .FirstOrDefault(setting => setting.Key == name)?.Value
        ?? throw new StartUpException($"The game was built without its setting \"{name}\".");
}
