using System.Numerics;

namespace Engine.Tests;

public sealed class CloneTest : SceneFixture
{
    [Test]
    public void ReferencesInsideTheTreePointToTheCopies()
    {
        var outside = new SceneObject("outside");
        var root = new SceneObject("root") { Layer = 5 };
        var leaf = new SceneObject("leaf", root);
        leaf.Transform.LocalPosition = new Vector3(1, 2, 3);
        leaf.SetActive(false);
        var script = root.Add<Links>();
        script.Object1 = leaf;
        script.Places = [leaf.Transform, outside.Transform];
        script.Scripts = [leaf.Add<Links>(), script];
        script.Any = script;
        script.Data = new() { Target = leaf, Text = "x" };
        script.Secret(7);
        script.Changed += () => { };
        script.ByName["a"] = 1;
        script.Enabled = false;

        var copy = root.Clone(outside);
        var found = copy.Get<Links>()!;
        var copiedLeaf = copy.Transform[0].Object;
        script.Places[0] = outside.Transform;
        Assert.Multiple(() =>
        {
            Assert.That((copy.Name, copy.Layer, copiedLeaf.Layer, copiedLeaf.ActiveSelf, copiedLeaf.Transform.LocalPosition),
                Is.EqualTo(("root", 5, 5, false, new Vector3(1, 2, 3))));
            Assert.That(found.Object1, Is.SameAs(copiedLeaf));
            Assert.That(found.Places, Is.EqualTo([copiedLeaf.Transform, outside.Transform]));
            Assert.That(found.Scripts, Is.EqualTo([copiedLeaf.Get<Links>(), found]));
            Assert.That(found.Any, Is.SameAs(found));
            Assert.That((found.Data!.Target, found.Data.Text), Is.EqualTo((copiedLeaf, "x")));
            Assert.That((found.Number, found.Forgotten, found.HasListeners, found.ByName.Count, found.Enabled),
                Is.EqualTo((7, 0, false, 0, false)));
        });
    }

    [Test]
    public void CopiesAreSetUpUnderTheirParentBeforeTheyLive()
    {
        var window = new SceneObject("window");
        var template = new SceneObject("row", null, dormant: true);
        template.Add<SetUp>();
        var hidden = new SceneObject("hidden", template);
        hidden.Add<SetUp>();
        hidden.SetActive(false);
        Run(1);
        Assert.That(Read(), Is.Empty, "a blueprint is never called");
        var copy = template.Clone(window);
        Assert.That(Read(), Is.EqualTo("init:row<window init:hidden<row create:row"));
        copy.Transform[0].Object.SetActive(true);
        Assert.That(Read(), Is.EqualTo("create:hidden"));
        Assert.That(() => template.Transform.SetParent(window.Transform), Throws.InvalidOperationException);
    }

    [Test]
    public void CallsByNameReachWhatIsActive()
    {
        var root = new SceneObject("a");
        var leaf = new SceneObject("c", new SceneObject("b", root));
        root.Add<SetUp>();
        leaf.Add<SetUp>();
        leaf.Add<Links>();
        Read();
        leaf.CallUp("Tell");
        leaf.CallUp("Nothing");
        Assert.That(Read(), Is.EqualTo("told:c told:a"));
        leaf.SetActive(false);
        leaf.CallUp("Tell");
        Assert.That(Read(), Is.EqualTo("told:a"));
    }

    private abstract class SetUpBase : SceneScript
    {
        private void Init() => Log.Add($"init:{Object}<{Object.Parent}");
    }

    private sealed class SetUp : SetUpBase
    {
        public void Tell() => Log.Add($"told:{Object}");

        protected override void OnCreate() => Log.Add($"create:{Object}");
    }

    [Kept]
    private sealed class Data
    {
        public SceneObject? Target;
        public string Text = "";
    }

    private sealed class Links : SceneScript
    {
        public SceneObject? Object1;
        public Transform[] Places = [];
        public List<Links> Scripts = [];
        public Component? Any;
        public Data? Data;
        public Dictionary<string, int> ByName = [];

        [Kept] private int number;

        public event Action? Changed;

        public int Number => number;

        public int Forgotten { get; private set; }

        public bool HasListeners => Changed != null;

        public void Secret(int value) => number = Forgotten = value;
    }
}
