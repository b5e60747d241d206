namespace Engine;

/// <summary>
/// A picture for drawing. It reaches the graphics card with the first frame that shows it; without a window its pixels are never read.
/// </summary>
public sealed class Texture(string name, int width, int height, Func<Picture> read)
{
    internal static readonly AssetKind Kind = new(typeof(Texture), "textures", Load);

    /// <summary>What has been drawn so far in this frame, blurred and upside down: the ground behind windows.</summary>
    public static readonly Texture Screen = new("screen", new Picture(1, 1, [0, 0, 0, 255]));

    /// <summary>What had been drawn in this frame when <see cref="IBackend.KeepScreen"/> was called, upside down too, but sharp.</summary>
    public static readonly Texture Kept = new("kept", new Picture(1, 1, [0, 0, 0, 255]));

    private readonly PackedPicture? packed;
    private Task<Mipmaps>? reading;

    public Texture(string name, Picture picture) : this(name, picture.Width, picture.Height, () => picture)
    {
    }

    internal Texture(string name, PackedPicture packed) : this(name, packed.Width, packed.Height, packed.Read) => this.packed = packed;

    /// <summary>A picture of an atlas that goes by a name of its own.</summary>
    public Texture(AtlasSprite sprite)
        : this(sprite.Name, sprite.Pixels.Width, sprite.Pixels.Height, () => sprite.Texture.ReadPicture().Cut(sprite.Pixels)) =>
            Sprite = sprite;

    public string Name => name;

    public int Width => width;

    public int Height => height;

    /// <summary>Where on the page of an atlas the texture lies; null when it has pixels of its own.</summary>
    public AtlasSprite? Sprite { get; }

    /// <summary>The picture goes on beyond its edges, as lawn and water do.</summary>
    public bool Repeats { get; init; }

    /// <summary>The colour of a picture that is only a mask, which takes a quarter of the memory; null for all others.</summary>
    public Color32? Ink { get; init; }

    public static Texture Load(string file) => PackedPicture.Open(file, data =>
    {
        bool repeats = data.ReadBoolean();
        var (width, height) = PackedPicture.ReadSize(data);
        string name = Path.GetFileNameWithoutExtension(file);
        return new Texture(name, new PackedPicture(file, sizeof(bool), width, height)) { Repeats = repeats };
    });

    public void Save(string file)
    {
        using var data = new BinaryWriter(File.Create(file));
        data.Write(Repeats);
        PackedPicture.Write(data, read());
    }

    /// <summary>Its pixels have been handed over, mostly to the graphics card.</summary>
    internal bool IsTaken { get; private set; }

    /// <summary>Reads the pixels; the texture does not keep them.</summary>
    public Picture ReadPicture() => read();

    /// <summary>Begins to read the pixels on another thread, so that the first frame that shows them need not wait.</summary>
    public void Prepare() => reading ??= Assets.ReadAside(() => packed?.ReadMipmaps() ?? new Mipmaps(read()));

    /// <summary>Whether the pixels have been read since <see cref="Prepare"/>.</summary>
    public bool Ready => reading is { IsCompleted: true };

    /// <summary>The pixels, read now unless they were prepared, and their smaller copies. They belong to the caller.</summary>
    public Mipmaps TakePixels()
    {
        Prepare();
        try
        {
            return reading!.GetAwaiter().GetResult();
        }
        finally
        {
            // A damaged file too: nobody shall go on waiting for it.
            (reading, IsTaken) = (null, true);
        }
    }
}
