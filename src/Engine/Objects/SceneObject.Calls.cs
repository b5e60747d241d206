namespace Engine;

/// <remarks>Calls by name reach every active object on the way and need no receiver.</remarks>
public sealed partial class SceneObject
{
    /// <summary>Calls the method without parameters on all components here and below.</summary>
    public void CallDown(string method)
    {
        foreach (var component in GetAllBelow<Component>())
            Call(component, method);
    }

    /// <summary>Calls the method without parameters on all components here and above, nearest first.</summary>
    public void CallUp(string method)
    {
        for (var at = this; at != null; at = at.Parent)
            if (at.Active)
                foreach (var component in at.GetAll<Component>())
                    Call(component, method);
    }

    private static void Call(Component component, string method)
    {
        if (ComponentType.Of(component).Method(method) is { } call)
            Scene.Try<Component>(component, call);
    }
}
