namespace Vorn.Scenic;

/// <summary>A window or a part of one that needs no data of its own, only its pictures and effects.</summary>
public sealed class DialogueSimple : DialogueBase
{
    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        HandlePreloadComplete();
        QueueAll<DialogueIconContainer>();
        QueueAll<DialogueParticleContainer>();
        LoadContent();
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandleLoadComplete();
    }
}
