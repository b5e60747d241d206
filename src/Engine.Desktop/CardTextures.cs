using System.Diagnostics;
using Common.Logging;

namespace Engine.Desktop;

/// <summary>Which textures the graphics card holds, whole or in a small copy, and which are wanted or on their way.</summary>
internal sealed class CardTextures(ITextureCard card)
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

    // Loud enough that nobody overlooks it.
    private static readonly Picture Missing = new(1, 1, [255, 0, 200, 255]);

    private readonly Dictionary<Texture, Page> pages = [];
    private readonly List<Texture> expected = [];
    private Delivery? delivery;
    private ulong? lastShrunk;

    /// <summary>In nanoseconds: when the last frame ended.</summary>
    public ulong LastFrame { get; set; }

    /// <summary>0 as long as the texture has never arrived.</summary>
    public uint NumberOf(Texture texture) => pages.TryGetValue(texture, out var page) ? page.Number : 0;

    /// <summary>From now on the texture is what the card holds under this number.</summary>
    public void Add(Texture texture, uint number) => pages.Add(texture, new Page(number) { Seen = LastFrame });

    public void Upload(Texture texture)
    {
        if (IsWhole(texture))
            return;
        var upload = delivery?.Texture == texture ? delivery : new Delivery(card, texture, ReadPixels(texture));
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
        if (pages.TryGetValue(texture, out var page))
            page.Seen = LastFrame;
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
        card.Delete(delivery.Number);
        delivery.Close();
        delivery = null;
    }

    /// <summary>
    /// A large texture that is still being read comes a few frames later: better than a game that stands still. One that was there before
    /// is shown in its small copy meanwhile.
    /// </summary>
    /// <param name="batches">The frame.</param>
    /// <param name="complete">It waits for all that it shows.</param>
    public void Update(ReadOnlySpan<Batch> batches, bool complete)
    {
        foreach (ref readonly var batch in batches)
            Expect(batch.Texture);
        if (expected.Count > 0)
        {
            foreach (ref readonly var batch in batches)
            {
                var texture = batch.Texture;
                bool isRead = texture.Ready || texture == delivery?.Texture;
                // What was never there leaves a hole: it comes whole as soon as it has been read.
                if (complete || ((isRead || texture.Width * texture.Height < FewPixels) && !pages.ContainsKey(texture)))
                    Upload(texture);
            }

            UploadExpected(batches);
        }
        // A minimised game sees nothing, and needs all when it comes back.
        if (batches.Length > 0)
            ShrinkUnseen();
    }

    private bool IsWhole(Texture texture) => pages.TryGetValue(texture, out var page) && !page.IsSmall;

    private void UploadExpected(ReadOnlySpan<Batch> batches)
    {
        var share = TimeSpan.FromSeconds(Time.UnscaledDelta * UploadShare);
        long start = Stopwatch.GetTimestamp();
        bool waited = false;
        do
        {
            if (delivery == null)
            {
                if (FindNext(batches) is not { } next)
                    return;
                delivery = new Delivery(card, next, ReadPixels(next));
                // Without a graphics card the first new texture waits until the frame before is drawn: no time of the uploads.
                if (!waited)
                    start = Stopwatch.GetTimestamp();
                waited = true;
            }
            delivery.Continue();
            if (delivery.IsDone)
                Receive(delivery);
        }
        while (Stopwatch.GetElapsedTime(start) < share);
    }

    /// <summary>Small copies in view are blurred, so their textures come before what may come into view.</summary>
    private Texture? FindNext(ReadOnlySpan<Batch> batches)
    {
        foreach (ref readonly var batch in batches)
        {
            if (batch.Texture.Ready)
                return batch.Texture;
        }

        return expected.Find(static texture => texture.Ready);
    }

    private void Receive(Delivery upload)
    {
        Delete(upload.Texture);
        Add(upload.Texture, upload.Number);
        expected.Remove(upload.Texture);
        upload.Close();
        if (delivery == upload)
            delivery = null;
    }

    private void Delete(Texture texture)
    {
        if (pages.Remove(texture, out var page))
            card.Delete(page.Number);
    }

    /// <summary>One texture in a frame.</summary>
    private void ShrinkUnseen()
    {
        foreach (var (texture, page) in pages)
        {
            bool isLarge = texture.Ink == null && texture.Width * texture.Height > ManyPixels;
            if (!isLarge || page.IsSmall || page.Seen + LongestUnseen > LastFrame)
                continue;
            pages[texture] = new Page(card.Shrink(page.Number, texture)) { IsSmall = true };
            lastShrunk = LastFrame;
            return;
        }

        if (lastShrunk + Calm < LastFrame)
        {
            DriverMemory.Trim();
            lastShrunk = null;
        }
    }

    private static Mipmaps ReadPixels(Texture texture)
    {
        try
        {
            return texture.TakePixels();
        }
        catch (Exception failure) when (failure is AssetException or IOException or UnauthorizedAccessException)
        {
            Log.Error(nameof(CardTextures), failure.Message);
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
