namespace Vorn.Scenic;

/// <summary>Shows a picture that its blueprint names.</summary>
public sealed class DialogueIconContainer : DialogueTextureContainerBase
{
    public string Asset = "";

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        LoadTexture(Asset);
    }
}
