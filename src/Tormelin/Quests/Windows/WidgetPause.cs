namespace Tormelin;

/// <summary>
/// Keeps parts of a window away for a moment after it has opened. Meanwhile they are neither seen nor clicked, and Escape
/// does not close what the player has not seen.
/// </summary>
public sealed class WidgetPause : SceneScript
{
    public float Seconds = 0.9f;

    public SceneObject[] Objects = [];

    private float left;

    public bool IsWaiting => left > 0;

    public void Begin()
    {
        left = Seconds;
        Show(false);
    }

    protected override void OnUpdate()
    {
        if (IsWaiting && (left -= Time.Delta) <= 0)
            Show(true);
    }

    private void Show(bool isShown)
    {
        foreach (var item in Objects)
            item.SetActive(isShown);
        Object.Get<WidgetWindow>()?.BlockBackEvent = !isShown;
    }
}
