using System.Text;
using Common.Utility;

namespace Common.Tests;

public sealed class StreamTest
{
    private string folder = string.Empty;

    [SetUp]
    public void MakeFolder() => folder = Directory.CreateTempSubdirectory().FullName;

    [TearDown]
    public void RemoveFolder() => Directory.Delete(folder, recursive: true);

    [Test]
    public void ATruncatingCopyLeavesNothingElseInTheTarget()
    {
        using var source = new MemoryStream([1, 2, 3, 4]) { Position = 2 };
        using var target = File.Create(Path.Combine(folder, "copy"));
        target.Write(new byte[10]);

        StreamHelper.CopyTo(source, target, truncate: true);

        target.Position = 0;
        Assert.That(StreamHelper.ToByteArray(target), Is.EqualTo(new byte[] { 3, 4 }));
        Assert.That(source.Position, Is.EqualTo(2));
    }

    [Test]
    public void ACopyIntoMemoryFollowsTheTargetsPlace()
    {
        string file = Path.Combine(folder, "source");
        File.WriteAllBytes(file, [.. Enumerable.Range(0, 100).Select(value => (byte)value)]);
        using var source = File.OpenRead(file);
        source.Position = 40;
        using var target = new MemoryStream();
        target.SetLength(200);
        target.Position = 10;

        StreamHelper.CopyTo(source, target, truncate: false);

        Assert.That((target.Length, target.Position), Is.EqualTo((70L, 10L)));
        Assert.That(StreamHelper.ToByteArray(target)[10..], Is.EqualTo(Enumerable.Range(40, 60)));
    }

    [Test]
    public void TextsAndBase64()
    {
        using var output = new MemoryStream();
        StreamHelper.ToBase64(new MemoryStream([1, 2]) { Position = 1 }, output);

        Assert.That(Encoding.ASCII.GetString(output.ToArray()), Is.EqualTo("AQI="));
        Assert.That(StreamHelper.ReadString(new MemoryStream([0xEF, 0xBB, 0xBF, 0x61])), Is.EqualTo("a"));
    }

    [Test]
    public void FoldersAreCopiedAsAsked()
    {
        string source = Directory.CreateDirectory(Path.Combine(folder, "from", "deep")).Parent!.FullName;
        File.WriteAllText(Path.Combine(source, "a.txt"), "new");
        File.WriteAllText(Path.Combine(source, "b.bin"), "new");
        File.WriteAllText(Path.Combine(source, "deep", "c.bin"), "new");
        string target = Path.Combine(folder, "to");
        Directory.CreateDirectory(Path.Combine(target, "deep"));
        File.WriteAllText(Path.Combine(target, "deep", "c.bin"), "old");

        IOHelper.CopyDirectory(source, target, recursive: true, "*.txt", overwrite: false, onErrorResume: true);

        Assert.That(File.Exists(Path.Combine(target, "a.txt")), Is.True);
        Assert.That(File.Exists(Path.Combine(target, "b.bin")), Is.False);
        Assert.That(File.ReadAllText(Path.Combine(target, "deep", "c.bin")), Is.EqualTo("old"));
        Assert.That(
            () => IOHelper.CopyDirectory(source, target, true, "*", overwrite: false, onErrorResume: false),
            Throws.InstanceOf<IOException>());
        Assert.That(
            () => IOHelper.CopyDirectory("nowhere", target, true, "*", true, true),
            Throws.TypeOf<DirectoryNotFoundException>().With.Message.EndsWith("could not be found: nowhere"));
    }
}
