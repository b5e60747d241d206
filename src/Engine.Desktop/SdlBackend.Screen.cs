using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

public sealed unsafe partial class SdlBackend
{
    /// <summary>In lines. Beyond it a quarter is still so sharp that what lies behind a window could be read.</summary>
    private const int LargeScreen = 1300;

    // Half the size, a quarter, on a large screen an eighth, and as small again for the blurred result: there is least work.
    private readonly (uint Texture, uint Frame, int Width, int Height)[] smaller = new (uint, uint, int, int)[4];
    private Vector2 captured;
    private int halvings;
    private uint blur, kept;
    private bool isKept;

    private void PrepareScreenTexture()
    {
        for (int i = 0; i < smaller.Length; i++)
            smaller[i] = (MakeScreenTexture(), gl.GenFramebuffer(), 1, 1);
        textures.Add(Texture.Screen, smaller[^1].Texture);
        textures.Add(Texture.Kept, kept = MakeScreenTexture());
        blur = Shaders.LinkBlur(gl);
    }

    private uint MakeScreenTexture()
    {
        uint made = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, made);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        return made;
    }

    /// <summary>After the frame a single pixel is kept, which takes no memory.</summary>
    private void CopyScreen(uint width, uint height)
    {
        gl.BindTexture(TextureTarget.Texture2D, kept);
        gl.CopyTexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgb8, 0, 0, width, height, 0);
        isKept = width > 1;
    }

    /// <summary>Blurs what has been drawn so far into the texture that stands for the screen.</summary>
    /// <param name="ground">What will show it; its own rectangle serves to draw the blurred picture too.</param>
    private void CaptureScreen(in Batch ground)
    {
        var size = ScreenPixels;
        if (captured != size)
            Resize(size);
        SetScissor(null);
        Copy((0, 0, (int)size.X, (int)size.Y), smaller[0]);
        for (int i = 1; i < halvings; i++)
            Copy(smaller[i - 1], smaller[i]);

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, smaller[^1].Frame);
        gl.Viewport(0, 0, (uint)smaller[^1].Width, (uint)smaller[^1].Height);
        gl.Disable(EnableCap.Blend);
        gl.UseProgram(blur);
        gl.UniformMatrix4(gl.GetUniformLocation(blur, "camera"), 1, false, in CollectionsMarshal.AsSpan(Frame.Cameras)[ground.Camera].M11);
        DrawBatch(ground, smaller[halvings - 1].Texture);
        gl.UseProgram(shader);
        gl.Enable(EnableCap.Blend);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)size.X, (uint)size.Y);
        SetScissor(ground.Clip);
    }

    private void Copy((uint Texture, uint Frame, int Width, int Height) from, (uint Texture, uint Frame, int Width, int Height) to)
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from.Frame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to.Frame);
        gl.BlitFramebuffer(0, 0, from.Width, from.Height, 0, 0, to.Width, to.Height, ClearBufferMask.ColorBufferBit,
            BlitFramebufferFilter.Linear);
    }

    private void Resize(Vector2 size)
    {
        captured = size;
        halvings = size.Y > LargeScreen ? 3 : 2;
        for (int i = 0; i < smaller.Length; i++)
        {
            ref var next = ref smaller[i];
            int times = Math.Min(i + 1, halvings);
            (next.Width, next.Height) = (Math.Max(1, (int)size.X >> times), Math.Max(1, (int)size.Y >> times));
            gl.BindTexture(TextureTarget.Texture2D, next.Texture);
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)next.Width, (uint)next.Height, 0, PixelFormat.Rgba,
                PixelType.UnsignedByte, null);
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, next.Frame);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D,
                next.Texture, 0);
        }
    }
}
