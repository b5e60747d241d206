namespace Vorn.Scenic;

/// <summary>Idle copies of one asset. The last one is never handed out: the others are made from it.</summary>
internal sealed class IngameObjectPool
{
    private readonly List<SceneObject> idle;

    public IngameObjectPool(SceneObject first)
    {
        first.SetActive(false);
        idle = [first];
    }

    public SceneObject Take()
    {
        if (idle.Count == 1)
            return idle[0].Clone(idle[0].Parent);

        var taken = idle[0];
        idle.RemoveAt(0);
        return taken;
    }

    public void Return(SceneObject sceneObject)
    {
        if (sceneObject.Get<IIngameIcon>() is not { } icon)
        {
            sceneObject.Destroy();
            return;
        }

        icon.Reset();
        sceneObject.SetActive(false);
        idle.Add(sceneObject);
    }
}
