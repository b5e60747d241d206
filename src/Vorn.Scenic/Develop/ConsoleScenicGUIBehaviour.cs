namespace Vorn.Scenic;

/// <summary>Stands in a scene in place of the console, and shows none.</summary>
public sealed class ConsoleScenicGUIBehaviour : ConsoleScenicGUIReal
{
    protected override void OnCreate()
    {
    }

    protected override void OnUpdate()
    {
    }
}
