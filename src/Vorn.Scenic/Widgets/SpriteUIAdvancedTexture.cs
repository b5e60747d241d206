namespace Vorn.Scenic;

/// <summary>For a picture that exists in each graphic quality: whichever is loaded, it has the same size on the screen.</summary>
public sealed class SpriteUIAdvancedTexture : UIAdvancedTexture
{
    public override void MakePixelPerfect()
    {
        Part = Rect.Whole;
        base.MakePixelPerfect();
        int quality = ScenicConfig.GetGraphicQuality();
        if (Texture is { } texture)
            (Width, Height) = (texture.Width * ScenicConfig.QualityStep / quality, texture.Height * ScenicConfig.QualityStep / quality);
    }
}
