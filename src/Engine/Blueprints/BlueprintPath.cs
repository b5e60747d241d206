namespace Engine;

/// <summary>"list/row#UiLabel": each step is the nearest object of that name below the last one, the type is a component on it.</summary>
internal static class BlueprintPath
{
    /// <param name="wanted">What the reader of the path can take; without "#" it chooses the component.</param>
    public static object Find(SceneObject from, string path, Type wanted)
    {
        var (steps, typeName) = path.Split('#') is [var before, var after] ? (before, after) : (path, null);
        var item = from;
        foreach (string step in steps.Split('/', StringSplitOptions.RemoveEmptyEntries))
            item = FindNearest(item, step);

        var type = typeName != null ? ComponentTypes.Find(typeName) : wanted;
        if (type == typeof(SceneObject) || type == typeof(object))
            return item;
        if (type == typeof(Transform))
            return item.Transform;
        object found = item.Components.FirstOrDefault(type.IsInstanceOfType) ?? throw new FormatException($"\"{item}\" has no {type.Name}");
        return wanted.IsInstanceOfType(found) ? found : throw new FormatException($"{path} is no {wanted.Name}");
    }

    /// <summary>Without a type; null when there is no such object.</summary>
    public static SceneObject? TryFind(SceneObject from, string path)
    {
        // Nearly always a single child: this runs for every part of every figure.
        foreach (var child in from.Transform)
        {
            if (child.Object.Name == path && child.Object.Exists)
                return child.Object;
        }

        var item = (SceneObject?)from;
        foreach (string step in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
            item = item == null ? null : FindAllNearest(item, step).FirstOrDefault();
        return item;
    }

    private static SceneObject FindNearest(SceneObject from, string name)
    {
        var found = FindAllNearest(from, name);
        return found.Count switch
        {
            0 => throw new FormatException($"there is no \"{name}\" below \"{from}\""),
            1 => found[0],
            _ => throw new FormatException($"\"{name}\" is the name of {found.Count} objects below \"{from}\"; say under which one"),
        };
    }

    private static List<SceneObject> FindAllNearest(SceneObject from, string name)
    {
        List<SceneObject> level = [from], found = [];
        while (level.Count > 0 && found.Count == 0)
        {
            level = [.. level.SelectMany(item => item.Children)];
            found = level.FindAll(item => item.Name == name && item.Exists);
        }
        return found;
    }
}
