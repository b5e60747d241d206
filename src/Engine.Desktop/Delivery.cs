using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>A texture on its way to the graphics card, some rows at a time: a large one at once would hold up the frame.</summary>
internal sealed unsafe class Delivery : IDisposable
{
    /// <summary>In pixels.</summary>
    private const int Load = 1 << 16;

    private readonly GL gl;
    private readonly Mipmaps pixels;
    private readonly PixelFormat format;
    private int level, row;

    public Delivery(GL gl, Texture texture, Mipmaps pixels)
    {
        (this.gl, this.pixels, Texture, Number) = (gl, pixels, texture, gl.GenTexture());
        bool isMask = pixels.Depth == 1;
        format = isMask ? PixelFormat.Red : PixelFormat.Rgba;
        gl.BindTexture(TextureTarget.Texture2D, Number);
        for (int i = 0; i < pixels.Count; i++)
        {
            var (width, height) = pixels.SizeOf(i);
            gl.TexImage2D(TextureTarget.Texture2D, i, isMask ? InternalFormat.R8 : InternalFormat.Rgba8, (uint)width, (uint)height, 0,
                format, PixelType.UnsignedByte, null);
        }
        if (isMask)
        {
            Set(gl, TextureParameterName.TextureSwizzleG, GLEnum.Red);
            Set(gl, TextureParameterName.TextureSwizzleB, GLEnum.Red);
            Set(gl, TextureParameterName.TextureSwizzleA, GLEnum.Red);
        }
        SetSampling(gl, texture);
    }

    public Texture Texture { get; }

    public uint Number { get; }

    public bool IsDone => level == pixels.Count;

    public void Continue()
    {
        gl.BindTexture(TextureTarget.Texture2D, Number);
        var (width, height) = pixels.SizeOf(level);
        int rows = Math.Min(height - row, Math.Max(1, Load / width));
        gl.TexSubImage2D<byte>(TextureTarget.Texture2D, level, 0, row, (uint)width, (uint)rows, format, PixelType.UnsignedByte,
            pixels[level][(row * width * pixels.Depth)..]);
        row += rows;
        if (row == height)
            (level, row) = (level + 1, 0);
    }

    public void Dispose() => pixels.Dispose();

    /// <summary>For the texture that was bound last.</summary>
    public static void SetSampling(GL gl, Texture texture)
    {
        var edge = texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge;
        Set(gl, TextureParameterName.TextureMinFilter, GLEnum.LinearMipmapLinear);
        Set(gl, TextureParameterName.TextureMagFilter, GLEnum.Linear);
        Set(gl, TextureParameterName.TextureWrapS, edge);
        Set(gl, TextureParameterName.TextureWrapT, edge);
    }

    private static void Set(GL gl, TextureParameterName name, GLEnum value) =>
        gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
}
