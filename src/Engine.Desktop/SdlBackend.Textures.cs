using System.Runtime.InteropServices;
using Common.Logging;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <remarks>Here: which textures the graphics card holds.</remarks>
public sealed unsafe partial class SdlBackend
{
    /// <summary>In pixels. The game waits for smaller textures that it sees for the first time.</summary>
    private const int FewPixels = 1024 * 768;

    /// <summary>In pixels. Smaller textures stay on the card: all of them together take little.</summary>
    private const int ManyPixels = 1 << 17;

    /// <summary>What the uploads may take of a frame's time.</summary>
    private const float UploadShare = 0.125f;

    /// <summary>In nanoseconds: so long a texture stays whole that nobody sees.</summary>
    private const ulong LongestUnseen = 40_000_000_000;

    /// <summary>In nanoseconds: so long after the last texture has shrunk the player is no longer looking around.</summary>
    private const ulong Calm = 8_000_000_000;

    /// <summary>The mipmap that is kept of a texture which nobody sees: a quarter as wide and high.</summary>
    private const int KeptLevel = 2;

    // Loud enough that nobody overlooks it.
    private static readonly Picture Missing = new(1, 1, [255, 0, 200, 255]);

    private readonly Dictionary<Texture, Page> textures = [];
    private readonly List<Texture> expected = [];
    private Delivery? delivery;
    private uint copier;
    private ulong? lastShrunk;

    public void Upload(Texture texture)
    {
        if (IsWhole(texture))
            return;
        var upload = delivery?.Texture == texture ? delivery : new Delivery(gl, texture, ReadPixels(texture));
        while (!upload.IsDone)
            upload.Continue();
        Receive(upload);
    }

    public bool TryUpload(Texture texture)
    {
        Expect(texture);
        return IsWhole(texture);
    }

    public void Expect(Texture texture)
    {
        if (textures.TryGetValue(texture, out var page))
            page.Seen = lastFrame;
        if (page is { IsSmall: false } || expected.Contains(texture))
            return;
        texture.Prepare();
        expected.Add(texture);
    }

    public void Free(Texture texture)
    {
        Delete(texture);
        // Else it would still arrive, and stay for ever.
        expected.Remove(texture);
        if (delivery?.Texture != texture)
            return;
        gl.DeleteTexture(delivery.Number);
        delivery.Dispose();
        delivery = null;
    }

    private bool IsWhole(Texture texture) => textures.TryGetValue(texture, out var page) && !page.IsSmall;

    /// <summary>
    /// A large texture that is still being read comes a few frames later: better than a game that stands still. One that was there before
    /// is shown in its small copy meanwhile.
    /// </summary>
    private void UploadTextures()
    {
        bool complete = lastFrame == 0 || pictureFile != null;
        var batches = CollectionsMarshal.AsSpan(Frame.Batches);
        foreach (ref readonly var batch in batches)
            Expect(batch.Texture);
        if (expected.Count > 0)
        {
            foreach (ref readonly var batch in batches)
            {
                var texture = batch.Texture;
                bool isRead = texture.Ready || texture == delivery?.Texture;
                // What was never there leaves a hole: it comes whole as soon as it has been read.
                if (complete || ((isRead || texture.Width * texture.Height < FewPixels) && !textures.ContainsKey(texture)))
                    Upload(texture);
            }

            UploadExpected();
        }
        // A minimised game sees nothing, and needs all when it comes back.
        if (batches.Length > 0)
            ShrinkUnseen();
    }

    private void UploadExpected()
    {
        ulong share = (ulong)(Time.UnscaledDelta * UploadShare * 1e9), end = SDL_GetTicksNS() + share;
        bool waited = false;
        do
        {
            if (delivery == null)
            {
                if (expected.Find(static texture => texture.Ready) is not { } next)
                    return;
                delivery = new Delivery(gl, next, ReadPixels(next));
                // Without a graphics card the first new texture waits until the frame before is drawn: no time of the uploads.
                if (!waited)
                    end = SDL_GetTicksNS() + share;
                waited = true;
            }
            delivery.Continue();
            if (delivery.IsDone)
                Receive(delivery);
        }
        while (SDL_GetTicksNS() < end);
    }

    private void Receive(Delivery upload)
    {
        Delete(upload.Texture);
        textures.Add(upload.Texture, new Page(upload.Number) { Seen = lastFrame });
        expected.Remove(upload.Texture);
        upload.Dispose();
        if (delivery == upload)
            delivery = null;
    }

    private void Delete(Texture texture)
    {
        if (textures.Remove(texture, out var page))
            gl.DeleteTexture(page.Number);
    }

    /// <summary>One texture in a frame.</summary>
    private void ShrinkUnseen()
    {
        foreach (var (texture, page) in textures)
        {
            bool isLarge = texture.Ink == null && texture.Width * texture.Height > ManyPixels;
            if (!isLarge || page.IsSmall || page.Seen + LongestUnseen > lastFrame)
                continue;
            Shrink(texture, page);
            lastShrunk = lastFrame;
            return;
        }

        if (lastShrunk + Calm < lastFrame)
        {
            DriverMemory.Trim();
            lastShrunk = null;
        }
    }

    private void Shrink(Texture texture, Page page)
    {
        uint small = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, small);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, copier);
        for (int level = KeptLevel; Math.Max(texture.Width, texture.Height) >> level > 0; level++)
        {
            gl.FramebufferTexture2D(FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D,
                page.Number, level);
            gl.CopyTexImage2D(TextureTarget.Texture2D, level - KeptLevel, InternalFormat.Rgba8, 0, 0,
                (uint)Math.Max(1, texture.Width >> level), (uint)Math.Max(1, texture.Height >> level), 0);
        }
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        Delivery.SetSampling(gl, texture);
        gl.DeleteTexture(page.Number);
        textures[texture] = new Page(small) { IsSmall = true };
    }

    private static Mipmaps ReadPixels(Texture texture)
    {
        try
        {
            return texture.TakePixels();
        }
        catch (Exception failure) when (failure is AssetException or IOException or UnauthorizedAccessException)
        {
            Log.Error(nameof(SdlBackend), failure.Message);
            return new Mipmaps(Missing);
        }
    }

    /// <summary>A texture on the graphics card.</summary>
    private sealed class Page(uint number)
    {
        public uint Number => number;

        /// <summary>Only its small copy is there.</summary>
        public bool IsSmall { get; init; }

        /// <summary>When the last frame ended before somebody wanted it.</summary>
        public ulong Seen { get; set; }
    }
}
