namespace Vorn.Scenic;

/// <summary>Shows the picture that the caller gives to the prompt.</summary>
public sealed class DialogueInfoIconContainer : DialogueTextureContainerBase
{
    private string asset = "";

    public void SetAsset(string asset) => this.asset = asset;

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        LoadTexture(asset);
    }
}
