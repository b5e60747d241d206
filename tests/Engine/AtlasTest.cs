using System.Numerics;

namespace Engine.Tests;

public sealed class AtlasTest
{
    [Test]
    public void PicturesAndMeasuresSurviveTheirFile()
    {
        string file = Path.GetTempFileName();
        // More rows than one band of a packed picture has.
        Texture[] pages = [Noise(37, 300), Noise(8, 8)];
        AtlasSprite[] sprites =
        [
            new("button", pages[1], new RectInt(1, 2, 4, 3), new Edges(1, 2, 3, 4), new Edges(-1, -1, -1, -1), new Vector2(2, 1.5f), 0.25f),
            new("castle", pages[0], new RectInt(0, 0, 37, 300), default, default, new Vector2(18, 0), 0.5f),
        ];
        new Atlas("kit", sprites).Save(file);

        var read = Atlas.Load(file);
        Assert.Multiple(() =>
        {
            Assert.That(read.Sprites.Select(sprite => sprite with { Texture = pages[0] }),
                Is.EqualTo(sprites.Select(sprite => sprite with { Texture = pages[0] })));
            Assert.That(read.Get("button")!.Size, Is.EqualTo(new Vector2(0.5f, 0.25f)));
            foreach (var (sprite, page) in new[] { ("button", pages[1]), ("castle", pages[0]) })
                Assert.That(read.Get(sprite)!.Texture.ReadPicture().PremultipliedRgba, Is.EqualTo(page.ReadPicture().PremultipliedRgba));
        });
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..100]);
        Assert.That(() => Atlas.Load(file), Throws.TypeOf<AssetException>().With.Message.Contains(file));
        File.Delete(file);
    }

    [Test]
    public void APageIsRefusedWhenItsFileHasBeenBuiltAnewSinceTheMeasuresWereRead()
    {
        string file = Path.GetTempFileName();
        Save(8);
        var page = Atlas.Load(file).Pages[0];
        Save(16);
        Assert.That(page.ReadPicture, Throws.TypeOf<AssetException>());
        File.Delete(file);

        void Save(int side) => new Atlas("kit", [new("button", Noise(side, side), default, default, default, default, 1)]).Save(file);
    }

    private static Texture Noise(int width, int height)
    {
        byte[] pixels = new byte[width * height * 4];
        new Random(width).NextBytes(pixels);
        return new Texture("noise", new Picture(width, height, pixels));
    }
}
