namespace Engine;

internal static class Handlers
{
    /// <summary>Calls all handlers, then the method of that name on the sender's object and above.</summary>
    public static void Send(this List<Action> handlers, Component sender, string method = "")
    {
        // A handler may take itself off the list.
        foreach (var handler in handlers.ToArray())
            handler();
        if (method.Length > 0)
            sender.Object.CallUp(method);
    }
}
