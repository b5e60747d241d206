/*
 * Runs a RenderingStore in a temporary folder that is made before each test and deleted after it.
 * Store builds one from names and shape numbers, so a test imitates a changed model by building a
 * second store over the same kept folder with another shape. The tests then check what FindStale,
 * Update and Deliver make of the files that the first store left. The last test needs no store and
 * feeds Fingerprint with rounding noise and with real changes.
 */
using System.Text;

namespace Output.Tests;

public sealed class RenderingStoreTest
{
    private string folder = "";

    private string Kept => Path.Combine(folder, "kept");

    [SetUp]
    public void Create() => folder = Directory.CreateTempSubdirectory().FullName;

    [TearDown]
    public void Delete() => Directory.Delete(folder, recursive: true);

    [Test]
    public void RendersOnlyWhatHasChangedAndDeletesOnlyItsOwnSpareFiles()
    {
        Assert.That(Store(("inn", 1), ("well", 1), ("mill", 1)).Update(), Is.EqualTo(3));
        File.WriteAllText(Path.Combine(Kept, "README.md"), "written by hand");
        var store = Store(("inn", 1), ("well", 2), ("barn", 1));

        // inn is unchanged; barn is new, mill is no longer wanted and well has another shape.
        Assert.That(store.FindStale(), Is.EqualTo((string[])["a/barn", "a/mill", "a/well"]));
        // The count covers the deleted mill as well as the two rendered files.
        Assert.That(store.Update(), Is.EqualTo(3));
        Assert.That(store.FindStale(), Is.Empty);
        Assert.That(Directory.GetFiles(Kept, "*", SearchOption.AllDirectories).Select(Path.GetFileName),
            Is.EquivalentTo((string[])["README.md", "inn", "well", "barn"]));
    }

    [Test]
    public void DeliversStaleFilesAsTheyAreAndRendersMissingAndCutOnesOutsideTheStore()
    {
        Store(("inn", 1), ("mill", 1)).Update();
        // Cuts into the end, where the note is written, so that the file no longer counts as
        // whole.
        File.WriteAllText(Path.Combine(Kept, "a/mill"), File.ReadAllText(Path.Combine(Kept, "a/mill"))[..^2]);
        var output = OutputFolder.Open(Path.Combine(folder, "content"));
        var store = Store(("inn", 2), ("mill", 4), ("well", 3));
        store.Deliver(output);

        // The first character is the shape: inn comes stale as 1, mill and well are rendered anew
        // as 4 and 3.
        Assert.That(output.Files("room").Select(file => File.ReadAllText(file)[0]), Is.EqualTo("143"));
        Assert.That(store.FindStale(), Is.EqualTo((string[])["a/inn", "a/mill", "a/well"]));
    }

    [Test]
    public void AFingerprintBearsAnotherSystemsRoundingButNotOneMovedPart()
    {
        string here = Print(_ => 0);
        Assert.That(Print(i => i % 3 * 2e-6f), Is.Not.EqualTo(here));
        Assert.That(Fingerprint.Match(here, Print(i => i % 3 * 2e-6f)), Is.True);
        // Ten moved points among 100,000 must be enough to break the match.
        Assert.That(Fingerprint.Match(here, Print(i => i is >= 500 and < 510 ? 0.2f : 0)), Is.False);
        Assert.That(Fingerprint.Match(here, Print(_ => 0, "other flags")), Is.False);

        static string Print(Func<int, float> shift, string words = "")
        {
            var (print, random) = (new Fingerprint(), new Random(1));
            print.Add(words);
            for (int i = 0; i < 100_000; i++)
                print.Add(0.001f, random.NextSingle() * 30 + shift(i), random.NextSingle() * 30);
            return print.ToString();
        }
    }

    private RenderingStore Store(params (string Name, int Shape)[] models) => new(Kept, Path.Combine(folder, "scratch"),
    [
        .. models.Select(model => new Rendering($"a/{model.Name}", $"room/{model.Name}", Encoding.UTF8.GetBytes($"{model}"), () =>
        {
            var print = new Fingerprint();
            print.Add(1, model.Shape);
            return print.ToString();
        }, (file, note) => File.WriteAllText(file, model.Shape + note))),
    ]);
}
