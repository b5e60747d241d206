using Silk.NET.OpenGL;

namespace Engine.Desktop;

public sealed unsafe partial class SdlBackend : ITextureCard
{
    /// <summary>The mipmap that is kept of a texture which nobody sees: a quarter as wide and high.</summary>
    private const int KeptLevel = 2;

    private readonly CardTextures textures;
    private uint copier;

    public void Upload(Texture texture) => textures.Upload(texture);

    public bool TryUpload(Texture texture) => textures.TryUpload(texture);

    public void Expect(Texture texture) => textures.Expect(texture);

    public void Free(Texture texture) => textures.Free(texture);

    uint ITextureCard.Create(Texture texture, Mipmaps pixels)
    {
        uint number = gl.GenTexture();
        bool isMask = pixels.Depth == 1;
        gl.BindTexture(TextureTarget.Texture2D, number);
        for (int i = 0; i < pixels.Count; i++)
        {
            var (width, height) = pixels.SizeOf(i);
            gl.TexImage2D(TextureTarget.Texture2D, i, isMask ? InternalFormat.R8 : InternalFormat.Rgba8, (uint)width, (uint)height, 0,
                FormatOf(pixels), PixelType.UnsignedByte, null);
        }
        if (isMask)
        {
            Set(TextureParameterName.TextureSwizzleG, GLEnum.Red);
            Set(TextureParameterName.TextureSwizzleB, GLEnum.Red);
            Set(TextureParameterName.TextureSwizzleA, GLEnum.Red);
        }
        SetSampling(texture);
        return number;
    }

    void ITextureCard.Fill(uint number, Mipmaps pixels, int level, int firstRow, int rows)
    {
        int width = pixels.SizeOf(level).Width;
        gl.BindTexture(TextureTarget.Texture2D, number);
        gl.TexSubImage2D<byte>(TextureTarget.Texture2D, level, 0, firstRow, (uint)width, (uint)rows, FormatOf(pixels),
            PixelType.UnsignedByte, pixels[level][(firstRow * width * pixels.Depth)..]);
    }

    uint ITextureCard.Shrink(uint number, Texture texture)
    {
        uint small = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, small);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, copier);
        for (int level = KeptLevel; Math.Max(texture.Width, texture.Height) >> level > 0; level++)
        {
            gl.FramebufferTexture2D(FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D,
                number, level);
            gl.CopyTexImage2D(TextureTarget.Texture2D, level - KeptLevel, InternalFormat.Rgba8, 0, 0,
                (uint)Math.Max(1, texture.Width >> level), (uint)Math.Max(1, texture.Height >> level), 0);
        }
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        SetSampling(texture);
        gl.DeleteTexture(number);
        return small;
    }

    void ITextureCard.Delete(uint number) => gl.DeleteTexture(number);

    private static PixelFormat FormatOf(Mipmaps pixels) => pixels.Depth == 1 ? PixelFormat.Red : PixelFormat.Rgba;

    /// <summary>For the texture that was bound last.</summary>
    private void SetSampling(Texture texture)
    {
        var edge = texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge;
        Set(TextureParameterName.TextureMinFilter, GLEnum.LinearMipmapLinear);
        Set(TextureParameterName.TextureMagFilter, GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, edge);
        Set(TextureParameterName.TextureWrapT, edge);
    }

    private void Set(TextureParameterName name, GLEnum value) => gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
}
