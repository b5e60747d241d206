namespace Vorn.Scenic;

/// <summary>Two objects of which one is seen.</summary>
public sealed class WidgetStateObject : SceneScript
{
    public SceneObject? InactiveObject, ActiveObject;

    public void SetState(bool state)
    {
        InactiveObject?.SetActive(!state);
        ActiveObject?.SetActive(state);
    }
}
