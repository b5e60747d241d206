namespace Engine.Desktop;

/// <summary>A texture on its way to the graphics card, some rows at a time: a large one at once would hold up the frame.</summary>
internal sealed class Delivery(ITextureCard card, Texture texture, Mipmaps pixels)
{
    /// <summary>In pixels.</summary>
    private const int Load = 1 << 16;

    private int level, row;

    public Texture Texture => texture;

    public uint Number { get; } = card.Create(texture, pixels);

    public bool IsDone => level == pixels.Count;

    public void Continue()
    {
        var (width, height) = pixels.SizeOf(level);
        int rows = Math.Min(height - row, Math.Max(1, Load / width));
        card.Fill(Number, pixels, level, row, rows);
        row += rows;
        if (row == height)
            (level, row) = (level + 1, 0);
    }

    /// <summary>Forgets the pixels.</summary>
    public void Close() => pixels.Dispose();
}
