namespace Vorn.Scenic.Tests;

public sealed class ScenicResourceManagerTest : ContentFixture
{
    [Test]
    public void DeliversWhatExistsByTheNamesThatWereAskedFor()
    {
        WriteBlueprint("UI/Big", "<object/>");
        WriteBlueprint("UI/small", "<object/>");
        Resources.GraphicQualitySuffix = "@160x";
        IReadOnlyDictionary<string, SceneObject>? loaded = null;
        Resources.QueueExquisite<SceneObject>(["UI/Big", "UI\\small", "UI/none"], found => loaded = found, instantiate: true);
        StepUntil(() => loaded != null);

        Assert.That(loaded!.Keys, Is.EquivalentTo(["UI/Big", "UI\\small"]));
        Assert.That(loaded["UI/Big"], Is.Not.SameAs(Assets.Get<SceneObject>("UI/Big")).And.Property("Active").True);
    }

    [Test]
    public void EachKindHasItsOwnSuffix()
    {
        Write("sounds/bell_low.wav", "");
        Write("Export/notes.txt", "");
        (Resources.GraphicQualitySuffix, Resources.AudioQualitySuffix) = ("_small", "_low");
        List<int> found = [];
        Resources.QueueExquisite<Sound>("bell", sounds => found.Add(sounds.Count));
        Resources.QueueExquisite<TextAsset>("notes", texts => found.Add(texts.Count));
        StepUntil(() => found.Count == 2);
        Assert.That(found, Is.All.EqualTo(1));
    }

    [Test]
    public void ABundlesNameLeadsIntoNoFolder() =>
        Assert.That(ScenicLocalAssetBundleLoader.FormatPath("UI/parts\\row@80x").ToString(), Is.EqualTo("UI__parts__row@80x.pak"));

    [Test]
    public void RefusesOneNameTwiceAndUnknownKinds()
    {
        Assert.That(() => Resources.QueueDirect<SceneObject>(["A/b", "a/B"]), Throws.ArgumentException);
        Assert.That(() => Resources.QueueDirect<Loop>("a"),
            Throws.ArgumentException.With.Message.Contains("Type(Engine.Loop) is not supported to cast to"));
    }

    [Test]
    public void ForgetsOnlyWhatEverybodyReleased()
    {
        WriteBlueprint("row", "<object/>");
        var first = Load();
        Assert.That(Load(), Is.SameAs(first));

        Resources.Release("row");
        Resources.Cleanup();
        Assert.That(Load(), Is.SameAs(first));

        Resources.Release("row", "row", "nobody asked for this");
        Resources.Cleanup();
        Assert.That(Load(), Is.Not.SameAs(first));
    }

    [Test]
    public void WhoGivesARequestUpTakesNothingFromOthers()
    {
        WriteBlueprint("row", "<object/>");
        var first = Load();
        Resources.QueueDirect<SceneObject>("row", _ => { }).Terminate(drop: true);
        Assert.That(Load(), Is.SameAs(first));
    }

    private SceneObject Load()
    {
        SceneObject? loaded = null;
        Resources.QueueDirect<SceneObject>("row", found => loaded = found["row"]);
        StepUntil(() => loaded != null);
        return loaded!;
    }
}
