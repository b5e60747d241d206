namespace Engine.Tests;

public sealed class SoundReaderTest
{
    private string file = "";

    [TearDown]
    public void Remove() => File.Delete(file);

    // The second one has a piece that is shorter than nothing.
    [TestCase("no sound at all")]
    [TestCase("RIFF----WAVElist\xF8\xFF\xFF\xFF........")]
    [TestCase("RIFF----WAVEfmt \xFF\xFF\xFF\x7F........")]
    public void ADamagedSoundIsSilent(string content)
    {
        Write("wav", [.. content.Select(letter => (byte)letter)]);
        Assert.That(SoundReader.Open(file), Is.Null);
    }

    [Test]
    public void ATuneEndsWhereItIsDamaged()
    {
        byte[] tune = File.ReadAllBytes(ContentFolder.File("music/morning.ogg"));
        new Random(1).NextBytes(tune.AsSpan(tune.Length / 4));
        Write("ogg", tune);
        using var reader = SoundReader.Open(file)!;
        float[] piece = new float[10000];
        long total = 0;
        for (int count; (count = reader.Read(piece)) > 0;)
            total += count;
        Assert.That(total / reader.Channels / reader.Rate, Is.InRange(1, 600), "seconds");
    }

    private void Write(string ending, byte[] content) =>
        File.WriteAllBytes(file = Path.ChangeExtension(Path.GetTempFileName(), ending), content);
}
