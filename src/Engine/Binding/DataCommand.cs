namespace Engine;

/// <summary>Calls a method of the context; a button beside it names <see cref="Run"/>.</summary>
public sealed class DataCommand : SceneScript
{
    /// <summary>The name of a method without parameters.</summary>
    public string Command = "";

    public void Run()
    {
        if (Object.GetAbove<DataContextHolder>()?.Context is not { } context)
            return;
        var method = context.GetType().GetMethod(Command, []) ?? throw new MissingMethodException(context.GetType().Name, Command);
        method.Invoke(context, null);
    }
}
