namespace Engine;

/// <remarks>
/// T may be a class or an interface. What is destroyed is not found. Lists are copies, so the scene may change while they are walked.
/// </remarks>
public sealed partial class SceneObject
{
    /// <summary>The first active object of the scene with this name; "hud/corner/list" names what it hangs below, step by step.</summary>
    public static SceneObject? Find(string path)
    {
        var (first, rest) = path.Split('/', 2) is [var before, var after] ? (before, after) : (path, null);
        foreach (var root in Scene.Roots)
        {
            if (root.FindBelow(first, inactive: false) is { } found)
                return rest == null ? found : BlueprintPath.TryFind(found, rest);
        }

        return null;
    }

    /// <summary>Itself first, then depth-first in child order.</summary>
    public SceneObject? FindBelow(string name, bool inactive)
    {
        if (!Exists || !(inactive || Active))
            return null;
        if (Name == name)
            return this;
        foreach (var child in Transform)
        {
            if (child.Object.FindBelow(name, inactive) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>It is this object or hangs somewhere below it.</summary>
    public bool IsWithin(SceneObject above)
    {
        for (var at = this; at != null; at = at.Parent)
        {
            if (at == above)
                return true;
        }

        return false;
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T found && component.Exists)
                return found;
        }

        return null;
    }

    /// <summary>In the order in which they were added.</summary>
    public List<T> GetAll<T>() where T : class
    {
        var found = new List<T>();
        Collect(found);
        return found;
    }

    /// <summary>The first one on this object, then depth-first in child order.</summary>
    public T? GetBelow<T>(bool inactive = false) where T : class
    {
        if (!(inactive || Active))
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Transform)
        {
            if (child.Object.GetBelow<T>(inactive) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>All on this object, then depth-first in child order.</summary>
    public List<T> GetAllBelow<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        CollectBelow(found, inactive);
        return found;
    }

    /// <summary>On this object or on the nearest one above it.</summary>
    public T? GetAbove<T>(bool inactive = false) where T : class
    {
        for (var at = this; at != null; at = at.Parent)
        {
            if ((inactive || at.Active) && at.Get<T>() is { } found)
                return found;
        }

        return null;
    }

    private void Collect<T>(List<T> found) where T : class
    {
        foreach (var component in components)
        {
            if (component is T match && component.Exists)
                found.Add(match);
        }
    }

    private void CollectBelow<T>(List<T> found, bool inactive) where T : class
    {
        if (!(inactive || Active))
            return;
        Collect(found);
        foreach (var child in Transform)
            child.Object.CollectBelow(found, inactive);
    }
}
