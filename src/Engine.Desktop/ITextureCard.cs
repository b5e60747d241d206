namespace Engine.Desktop;

/// <summary>What <see cref="CardTextures"/> needs of the graphics card. There each texture has a number, never 0.</summary>
internal interface ITextureCard
{
    /// <summary>Makes room for a texture and its smaller copies.</summary>
    uint Create(Texture texture, Mipmaps pixels);

    void Fill(uint number, Mipmaps pixels, int level, int firstRow, int rows);

    /// <summary>Puts a small copy in the place of a texture, under a number of its own.</summary>
    uint Shrink(uint number, Texture texture);

    void Delete(uint number);
}
