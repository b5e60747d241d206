using System.Reflection;

namespace Engine;

/// <summary>The classes that blueprints may name, by their short names.</summary>
public static class ComponentTypes
{
    private static readonly HashSet<Assembly> Assemblies = [];
    private static readonly Dictionary<string, List<Type>> ByName = [];

    static ComponentTypes() => Register(typeof(ComponentTypes).Assembly);

    /// <summary>Makes all components of an assembly known. The game does so once, before it loads anything.</summary>
    public static void Register(Assembly assembly)
    {
        if (!Assemblies.Add(assembly))
            return;
        foreach (var type in assembly.GetTypes())
        {
            if (type.IsAssignableTo(typeof(Component)) && !type.ContainsGenericParameters)
            {
                if (!ByName.TryGetValue(type.Name, out var types))
                    ByName[type.Name] = types = [];
                types.Add(type);
            }
        }
    }

    public static IReadOnlyList<Type> Named(string name) => ByName.GetValueOrDefault(name) ?? [];

    /// <exception cref="FormatException">There is none of this name, or more than one.</exception>
    internal static Type Find(string name) => ByName.GetValueOrDefault(name) switch
    {
        null => throw new FormatException($"there is no component \"{name}\""),
        [var type] => type,
        var types => throw new FormatException($"\"{name}\" may be {string.Join(" or ", types.Select(type => type.FullName))}"),
    };
}
