using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

public sealed unsafe partial class SdlBackend
{
    // Half the size, then half of that: each step takes the mean of four pixels.
    private readonly (uint Texture, uint Frame)[] smaller = new (uint, uint)[2];
    private Vector2 captured;

    private void PrepareScreenTexture()
    {
        for (int i = 0; i < smaller.Length; i++)
        {
            smaller[i] = (gl.GenTexture(), gl.GenFramebuffer());
            gl.BindTexture(TextureTarget.Texture2D, smaller[i].Texture);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        }
        textures[Texture.Screen] = smaller[^1].Texture;
    }

    /// <summary>Brings what has been drawn so far into the texture that stands for the screen.</summary>
    private void CaptureScreen()
    {
        var size = ScreenPixels;
        if (captured != size)
            Resize(size);
        SetScissor(null);
        var (width, height) = ((int)size.X, (int)size.Y);
        for (int i = 0; i < smaller.Length; i++)
        {
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, i == 0 ? 0 : smaller[i - 1].Frame);
            gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, smaller[i].Frame);
            var (nextWidth, nextHeight) = (Half(width), Half(height));
            gl.BlitFramebuffer(0, 0, width, height, 0, 0, nextWidth, nextHeight, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Linear);
            (width, height) = (nextWidth, nextHeight);
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    private void Resize(Vector2 size)
    {
        captured = size;
        var (width, height) = ((int)size.X, (int)size.Y);
        foreach (var (texture, frame) in smaller)
        {
            (width, height) = (Half(width), Half(height));
            gl.BindTexture(TextureTarget.Texture2D, texture);
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture, 0);
        }
    }

    private static int Half(int length) => Math.Max(1, length / 2);
}
