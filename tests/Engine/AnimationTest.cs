using System.Numerics;

namespace Engine.Tests;

public sealed class AnimationTest : ContentFixture
{
    private const string Clips = """
        <clips>
          <clip name="walk" wrap="Loop">
            <track path="leg" turn="0 0, 1 90, 2 0" x="0 0, 2 2"/>
            <event at="0" call="Step" with="left"/>
            <event at="1" call="Step" with="right"/>
          </clip>
          <clip name="jump"><track y="0 0, 1 4"/><track path="leg" x="0 0, 1 10"/><event at="1" call="Landed"/></clip>
          <clip name="wave" wrap="Loop"><track path="leg" y="0 3"/></clip>
          <clip name="hide" wrap="Clamp"><track path="leg" active="0 1, 0.5 0" scale="0 1, 0.5 2"/></clip>
        </clips>
        """;

    private SceneObject figure = null!, leg = null!;
    private ClipPlayer player = null!;

    [SetUp]
    public void MakeFigure()
    {
        Write("clips/Figures/man.xml", Clips);
        Write("blueprints/man.xml", """
            <object at="100 0"><ClipPlayer Clips="asset:Figures/man" PlayOnEnable="false"/><Dancer/><object name="leg" at="1 1"/></object>
            """);
        figure = Blueprint.Create("man");
        leg = figure.Transform[0].Object;
        player = figure.Get<ClipPlayer>()!;
        Run(1);
    }

    [Test]
    public void AClipMovesFromWhereThingsStand()
    {
        player.Play("walk");
        Run(5, seconds: 0.1f);
        Assert.That(leg.Transform.LocalPosition.X, Is.EqualTo(1.5f).Within(1e-4f));
        Run(7, seconds: 0.1f);
        Assert.That(player.Current, Is.EqualTo("walk"));
        Assert.That(player["walk"].Phase, Is.EqualTo(0.6f).Within(1e-4f));
        Run(9);
        Assert.That(Read(), Is.EqualTo("Step:left Step:right Step:left"));
    }

    [Test]
    public void AClipThatEndsKeepsItsPoseUntilTheNext()
    {
        player.Play("jump");
        Run(13);
        Assert.That((player.IsPlaying(), figure.Transform.LocalPosition, leg.Transform.LocalPosition.X),
            Is.EqualTo((false, new Vector3(100, 4, 0), 11f)));
        Assert.That(Read(), Is.EqualTo("Landed"));
        figure.Transform.LocalPosition = new Vector3(50, 0, 0);
        player.Play("jump");
        Run(5);
        Assert.That(figure.Transform.LocalPosition,
            Is.EqualTo(new Vector3(50, 2, 0)).Using<Vector3>((a, b) => Vector3.Distance(a, b) < 1e-3f));
        player.Play("wave");
        Assert.That((figure.Transform.LocalPosition, leg.Transform.LocalPosition),
            Is.EqualTo((new Vector3(50, 0, 0), new Vector3(1, 4, 0))));
    }

    [Test]
    public void ClipsFadeIntoEachOtherAndAddUp()
    {
        player.Play("jump");
        player["jump"].Speed = 0;
        player["jump"].Phase = 1;
        player.Fade("wave", 1);
        Run(1, seconds: 0.25f);
        Assert.That(leg.Transform.LocalPosition, Is.EqualTo(new Vector3(8.5f, 1.75f, 0)));
        Run(4, seconds: 0.25f);
        Assert.That((leg.Transform.LocalPosition, player.IsPlaying("jump")), Is.EqualTo((new Vector3(1, 4, 0), false)));
        player.Blend("hide", 1);
        Run(10, seconds: 0.1f);
        Assert.That((leg.ActiveSelf, leg.Transform.LocalScale, leg.Transform.LocalPosition.Y),
            Is.EqualTo((false, new Vector3(2, 2, 1), 4f)));
        player.Blend("hide", 0);
        Assert.That((leg.ActiveSelf, leg.Transform.LocalScale), Is.EqualTo((true, Vector3.One)));
    }

    [Test]
    public void TheAnimatorFollowsItsGraph()
    {
        Write("animators/man.xml", """
            <animator>
              <any><to state="jump" when="jump"/></any>
              <state name="idle" clip="wave"><to state="walk" when="State = 2, !tired" fade="0.1"/></state>
              <state name="walk" clip="walk" speed="2"/>
              <state name="jump" clip="jump"><to state="idle"/></state>
            </animator>
            """);
        var animator = figure.Add<Animator>();
        animator.Graph = Assets.Get<AnimatorGraph>("man");
        animator.Entered += state => Log.Add(state);
        animator.Play("idle");
        animator.Set("tired", true);
        animator.Set("State", 2);
        Run(2);
        animator.Set("tired", false);
        Run(2);
        Assert.That((player.Current, player["walk"].Speed), Is.EqualTo(("walk", 2f)));
        animator.Trigger("jump");
        Run(14);
        Assert.That(Log.Where(line => !line.Contains(':', StringComparison.Ordinal)),
            Is.EqualTo(["idle", "walk", "jump", "Landed", "idle", "walk"]));
        Assert.That(animator.Play("fly"), Is.False);
    }

    [Test]
    public void ALayerKeepsStepWhileNothingOfItIsSeen()
    {
        Write("animators/man.xml", """
            <animator>
              <layer><state name="wave" clip="wave"/></layer>
              <layer><state name="walk" clip="walk"/></layer>
            </animator>
            """);
        var animator = figure.Add<Animator>();
        animator.Graph = Assets.Get<AnimatorGraph>("man");
        animator.Play("wave");
        animator.Play("walk", layer: 1);
        animator.SetWeight(1, 0);
        Run(5);
        Assert.That(leg.Transform.LocalPosition, Is.EqualTo(new Vector3(1, 4, 0)));
        animator.SetWeight(1, 0.5f);
        Assert.That(leg.Transform.LocalPosition.X, Is.EqualTo(1.25f).Within(1e-4f));
    }

    [TestCase("clips/bad.xml", "<clips>\n<clip name=\"a\">\n<track spin=\"0 1\"/></clip></clips>", "bad.xml:3: clip \"a\": ")]
    [TestCase("clips/bad.xml", "<clips>\n<clip/></clips>", "bad.xml:2: clip \"\": <clip> needs \"name\"")]
    [TestCase("animators/bad.xml", "<animator>\n<state name=\"a\">\n<to state=\"b\"/></state></animator>",
        "bad.xml:3: there is no state \"b\"")]
    [TestCase("animators/bad.xml", "<animator><state name=\"a\">\n<to state=\"a\" when=\"x > y\"/></state></animator>",
        "bad.xml:2: \"x > y\": a number has to follow")]
    public void FaultsAreNamedWithTheirPlace(string file, string text, string fault)
    {
        Write(file, text);
        Assert.That(() => file[0] == 'c' ? Assets.Get<Clip[]>("bad") : (object)Assets.Get<AnimatorGraph>("bad"),
            Throws.TypeOf<AssetException>().With.Message.StartsWith(fault));
    }

    [Test]
    public void TweensOvershootFinishAndTurnBack()
    {
        var tween = figure.Add<Shift>();
        tween.Curve = Curve.Parse("0 0 0 1, 1 1 -15 0");
        tween.Finished += () => Log.Add("end");
        Run(9);
        Assert.That(tween.Shown, Is.GreaterThan(1.5f));
        Run(2);
        Assert.That((tween.Shown, tween.Enabled, Read()), Is.EqualTo((1f, false, "end")));
        tween.Delay = 0.5f;
        tween.Reverse();
        Run(4);
        Assert.That(tween.Factor, Is.EqualTo(1));
        Run(12);
        Assert.That((tween.Factor, tween.Enabled, Read()), Is.EqualTo((0f, false, "end")));
    }

    public sealed class Dancer : SceneScript
    {
        private readonly List<string> diary = Log;

        private void Step(string foot) => diary.Add($"Step:{foot}");

        private void Landed() => diary.Add("Landed");
    }

    public sealed class Shift : Tween
    {
        public float Shown;

        protected override void Apply(float factor, bool finished) => Shown = factor;
    }
}
