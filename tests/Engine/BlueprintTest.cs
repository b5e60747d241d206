using System.Numerics;

namespace Engine.Tests;

public sealed class BlueprintTest : ContentFixture
{
    [Test]
    public void TreesPartsAndReferencesComeFromTheirFiles()
    {
        Write("blueprints/UI/parts/button.xml", """
            <object layer="UI">
              <Part Text="press" Label="@label"/>
              <object name="label" at="0 5" scale="2"><Part/></object>
            </object>
            """);
        Write("blueprints/UI/popup.xml", """
            <object name="window" layer="TileObjectSprite">
              <Part Text="a, b" Number="-3" Ratio="0.5" Tint="#FF800040" Size="3 4" Days="Monday" Maybe="7"
                    Numbers="1, 2,3" Targets="@ok/label, @list" Other="@ok#Part" Template="asset:UI/parts/button">
                <Rows Text="first" Target="@list"/>
                <Rows Text="second"/>
              </Part>
              <use blueprint="UI/parts/button" name="ok" at="1 2 3" turn="0 180 0">
                <Part Text="more"/>
                <set path="label" active="false"/>
                <set path="label#Part" Text="OK" Label="@list"/>
              </use>
              <object name="list"/>
            </object>
            """);
        var window = Blueprint.Create("UI/popup");
        var (ok, list) = (window.Transform[0].Object, window.Transform[1].Object);
        var label = ok.Transform[0].Object;
        var part = window.Get<Part>()!;
        Assert.Multiple(() =>
        {
            Assert.That((window.Name, window.Active, ok.Name, label.Name), Is.EqualTo(("window", true, "ok", "label")));
            Assert.That((window.Layer, ok.Layer, list.Layer), Is.EqualTo((8, 5, 8)));
            Assert.That((part.Text, part.Number, part.Ratio, part.Tint, part.Size, part.Days, part.Maybe),
                Is.EqualTo(("a, b", -3, 0.5f, new Color32(255, 128, 0, 64), new Vector2(3, 4), DayOfWeek.Monday, 7)));
            Assert.That(part.Numbers, Is.EqualTo([1, 2, 3]));
            Assert.That(part.Targets, Is.EqualTo([label, list]));
            Assert.That(part.Other, Is.SameAs(ok.Get<Part>()));
            Assert.That(part.Rows.Select(row => (row.Text, row.Target)), Is.EqualTo([("first", list), ("second", null)]));
            Assert.That(part.Template, Is.SameAs(Assets.Get<SceneObject>("UI/parts/button")).And.Property("Active").False);
            Assert.That(ok.GetAll<Part>().Select(p => p.Text), Is.EqualTo(["press", "more"]));
            Assert.That((ok.Get<Part>()!.Label, label.ActiveSelf, label.Get<Part>()!.Text, label.Get<Part>()!.Label),
                Is.EqualTo((label, false, "OK", list)));
            Assert.That(Vector3.Distance(ok.Transform.ToWorld(Vector3.UnitX), new Vector3(0, 2, 3)), Is.LessThan(1e-5f));
            Assert.That(label.Transform.LocalScale, Is.EqualTo(new Vector3(2)));
        });
    }

    [Test]
    public void PartsTakeParametersAndHandThemDown()
    {
        Write("blueprints/plain.xml", """
            <object>
              <param name="text" sets="#Part.Text, label#Part.Text" as="(*)"/>
              <param name="lit" sets="label.active"/>
              <Part/><object name="label"/>
            </object>
            """);
        Write("blueprints/rich.xml", """<use blueprint="plain" text="usual"><param name="aim" sets="#Part.Label"/></use>""");
        Write("blueprints/both.xml", """
            <object><use blueprint="rich" name="a"/><use blueprint="rich" name="b" text="own" lit="false" aim="@a"/></object>
            """);
        var both = Blueprint.Create("both");
        Assert.That(both.GetAllBelow<Part>(inactive: true).Select(part => (part.Text, part.Object.Active, part.Label?.Name)),
            Is.EqualTo([("(usual)", true, null), ("(usual)", true, null), ("(own)", true, "a"), ("(own)", false, (string?)null)]));

        Write("blueprints/bad.xml", """
            <use blueprint="plain" aim="@label">
              <param name="a" sets="#Part.Txet"/>
              <param name="b" sets="lable#Part.Text"/>
            </use>
            """);
        Assert.That(Assert.Throws<AssetException>(() => Blueprint.Create("bad")).Message.Split(Environment.NewLine), Is.EqualTo([
            "bad.xml:1: \"bad\": an object has no \"aim\"; it has text, lit, name, layer, active, at, turn, scale",
            "bad.xml:2: \"a\": Part has no \"Txet\"",
            "bad.xml:3: \"b\": there is no \"lable\" below \"bad\"",
        ]));
    }

    [Test]
    public void MaterialsAreSharedUntilAPartWantsItsOwn()
    {
        Write("materials/sea.xml", """<material Queue="2700" Scale="2 3" Color="#0080FF"/>""");
        Write("materials/ice.xml", "<material/>");
        Write("blueprints/sea.xml", """<object><MeshRenderer Mesh="-2 -1 2 1" SharedMaterial="asset:sea"/><ClipPlayer/></object>""");
        var (one, two) = (Blueprint.Create("sea").Get<MeshRenderer>()!, Blueprint.Create("sea").Get<MeshRenderer>()!);
        one.Object.Get<ClipPlayer>()!.SwapMaterial(Assets.Get<Material>("sea"), Assets.Get<Material>("ice"));
        Assert.That((two.SharedMaterial.Queue, two.SharedMaterial.Scale, two.Bounds.Size.X), Is.EqualTo((2700, new Vector2(2, 3), 4f)));
        Assert.That((one.SharedMaterial, two.SharedMaterial), Is.EqualTo((Assets.Get<Material>("ice"), Assets.Get<Material>("sea"))));
        Write("materials/bad.xml", "<material Queue=\"x\"/>");
        Assert.That(() => Assets.Get<Material>("bad"),
            Throws.TypeOf<AssetException>().With.Message.EqualTo("bad.xml:1: Queue: \"x\" is no Int32"));
    }

    [Test]
    public void EveryFaultIsNamedWithItsPlace()
    {
        Write("blueprints/loop.xml", """<object><use blueprint="loop"/></object>""");
        Write("blueprints/broken.xml", """
            <object name="root" size="3">
              <Part text="x" Number="many" Label="@nobody"/>
              <Prat/>
              <object name="row"/><object name="row"/>
              <Part Targets="@row"/>
              <use blueprint="missing"/>
              <use blueprint="loop"/>
            </object>
            """);
        var failure = Assert.Throws<AssetException>(() => Blueprint.Create("broken"));
        Assert.That(failure.Message.Split(Environment.NewLine), Is.EqualTo([
            "broken.xml:1: \"root\": an object has no \"size\"; it has name, layer, active, at, turn, scale",
            "broken.xml:2: \"root\": Part has no \"text\", but \"Text\"",
            "broken.xml:2: \"root\": Part.Number: \"many\" is no Int32",
            "broken.xml:3: \"root\": there is no component \"Prat\"",
            "broken.xml:6: \"root\": blueprints/missing: there is no such SceneObject.",
            "broken.xml:7: \"root\": loop.xml:1: \"loop\": loop.xml: uses itself by way of loop, broken.",
            "broken.xml:2: \"root\": Part.Label: there is no \"nobody\" below \"root\"",
            "broken.xml:5: \"root\": Part.Targets: \"row\" is the name of 2 objects below \"root\"; say under which one",
        ]));
        Write("blueprints/UI/open.xml", "<object>\n<object>");
        Assert.That(() => Blueprint.Create("UI/open"), Throws.TypeOf<AssetException>().With.Message.StartsWith("UI/open.xml:2: "));
    }

    public sealed class Part : SceneScript
    {
        public string Text = "";
        public int Number;
        public float Ratio;
        public Color32 Tint;
        public DayOfWeek Days;
        public int? Maybe;
        public int[] Numbers = [];
        public List<SceneObject> Targets = [];
        public Part? Other;
        public SceneObject? Template, Label;
        public List<Row> Rows = [];

        [field: Kept] public Vector2 Size { get; set; }
    }

    [Kept]
    public sealed class Row
    {
        public string Text = "";
        public SceneObject? Target;
    }
}
