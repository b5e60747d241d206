namespace Vorn.Scenic;

/// <summary>A window or a part of one that needs no data of its own, only its pictures and effects.</summary>
public sealed class DialogueSimple : DialogueBase
{
    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        HandlePreloadComplete();
        PendingLoadContent.AddRange(Object.GetAllBelow<DialogueIconContainer>(inactive: true));
        PendingLoadContent.AddRange(Object.GetAllBelow<DialogueParticleContainer>(inactive: true));
        LoadContent();
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandleLoadComplete();
    }
}
