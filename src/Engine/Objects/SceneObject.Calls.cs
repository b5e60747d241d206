namespace Engine;

/// <remarks>Calls by name reach every active object on the way and need no receiver.</remarks>
public sealed partial class SceneObject
{
    /// <summary>Calls the method without parameters on all components here and above, nearest first.</summary>
    public void CallUp(string method)
    {
        for (var at = this; at != null; at = at.Parent)
        {
            if (at.Active)
                at.Call(method, null);
        }
    }

    internal void Call(string method, string? text)
    {
        // By index: clips call this again and again, and a receiver may add components.
        for (int i = 0, count = components.Count; i < count; i++)
        {
            if (components[i] is { Exists: true } component)
                ComponentType.Of(component).Call(component, method, text);
        }
    }
}
