namespace Engine;

public sealed partial class DistanceFont
{
    internal static readonly AssetKind Kind = new(typeof(DistanceFont), "fonts", Load);

    /// <summary>Reads the measures only; the letters' page follows when it is prepared or first drawn.</summary>
    public static DistanceFont Load(string file) => PackedPicture.Open(file, data =>
    {
        string name = Path.GetFileNameWithoutExtension(file);
        var (ascent, descent) = (data.ReadSingle(), data.ReadSingle());
        int count = data.ReadInt32();
        var glyphs = new Dictionary<int, Glyph>(count);
        for (int i = 0; i < count; i++)
            glyphs.Add(data.ReadInt32(), new Glyph(data.ReadSingle(), ReadRect(data), ReadRect(data)));
        count = data.ReadInt32();
        var kerning = new Dictionary<(int, int), float>(count);
        for (int i = 0; i < count; i++)
            kerning.Add((data.ReadInt32(), data.ReadInt32()), data.ReadSingle());
        long start = data.BaseStream.Position;
        var (width, height) = PackedPicture.ReadSize(data);
        var page = new Texture(name, new PackedPicture(file, start, width, height, depth: 1)) { Ink = Color32.White };
        return new DistanceFont(name, page, ascent, descent, glyphs, kerning);
    });

    public void Save(string file)
    {
        using var data = new BinaryWriter(File.Create(file));
        data.Write(ascent);
        data.Write(descent);
        data.Write(glyphs.Count);
        foreach (var (letter, glyph) in glyphs)
        {
            data.Write(letter);
            data.Write(glyph.Advance);
            WriteRect(data, glyph.Box);
            WriteRect(data, glyph.Source);
        }
        data.Write(kerning.Count);
        foreach (var ((left, right), distance) in kerning)
        {
            data.Write(left);
            data.Write(right);
            data.Write(distance);
        }
        PackedPicture.Write(data, texture.ReadPicture().ToMask());
    }

    private static Rect ReadRect(BinaryReader data) => new(data.ReadSingle(), data.ReadSingle(), data.ReadSingle(), data.ReadSingle());

    private static void WriteRect(BinaryWriter data, Rect rect)
    {
        data.Write(rect.Left);
        data.Write(rect.Bottom);
        data.Write(rect.Right);
        data.Write(rect.Top);
    }
}
