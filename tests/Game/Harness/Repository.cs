using System.Reflection;

namespace Tormelin.Tests;

/// <summary>The sources that the tests were built from.</summary>
internal static class Repository
{
    public static string File(string path) => Path.GetFullPath(path, typeof(Repository).Assembly
        .GetCustomAttributes<AssemblyMetadataAttribute>().Single(value => value.Key == nameof(Repository)).Value!);
}
