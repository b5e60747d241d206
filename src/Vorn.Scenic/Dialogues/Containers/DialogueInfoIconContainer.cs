namespace Vorn.Scenic;

/// <summary>Shows the picture that whoever opens a prompt gives to it.</summary>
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
