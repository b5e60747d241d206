using System.Numerics;

namespace Engine.Tests;

/// <summary>Every thing has a picture of its own width, by which it is found among what was drawn.</summary>
public sealed class WorldTest : SceneFixture
{
    private static readonly Texture Page = new("page", new Picture(100, 100, new byte[40000]));

    [SetUp]
    public void Open() => new SceneObject("camera").Add<Camera>().Transform.LocalPosition = new Vector3(0, 0, -20);

    [Test]
    public void LowerQueuesAndFartherThingsAreDrawnFirst()
    {
        Show(1, depth: 5);
        Show(2, depth: -2);
        Show(3, depth: 1).Queue = 2900;
        Show(4, depth: 700);
        Show(5, depth: 5);
        ShowMesh(6, depth: 6);
        ShowPanel(7, depth: 5.5f);
        Assert.That(Drawn(), Is.EqualTo([3, 4, 6, 7, 1, 5, 2]));
    }

    [Test]
    public void OnlyWhatTheCameraSeesIsDrawn()
    {
        var seen = Show(1);
        var (hidden, disabled, masked, outside, behind) = (Show(2), Show(3), Show(4), Show(5), Show(6, depth: -30));
        hidden.Object.SetActive(false);
        disabled.Enabled = false;
        outside.Transform.LocalPosition = new Vector3(50, 0, 0);
        Assert.That(Drawn(), Is.EqualTo([1, 4]));

        masked.Object.Layer = Layers.Number("Character");
        Camera.Main!.Mask &= ~Layers.Bit(masked.Object.Layer);
        seen.Object.Destroy();
        hidden.Object.SetActive(true);
        outside.Transform.LocalPosition = default;
        Loop.Step(0);
        Assert.Multiple(() =>
        {
            Assert.That(Drawn(), Is.EqualTo([2, 5]));
            Assert.That(outside.WasVisible, Is.True);
            Assert.That(behind.WasVisible, Is.False);
        });
    }

    [Test]
    public void TheOrderOutlivesManyThatAreGone()
    {
        SpriteRenderer[] all = [.. Enumerable.Range(1, 400).Select(i => Show(i % 50 + 1))];
        Loop.Step(0);
        foreach (var thing in all.Where((_, i) => i % 4 != 0))
            thing.Object.Destroy();
        Loop.Step(0);
        Assert.That(Drawn(), Is.EqualTo(Enumerable.Range(0, 100).Select(i => (i * 4 + 1) % 50 + 1)));
    }

    [Test]
    public void CopiesShareAMeshUntilOneWantsItsOwn()
    {
        var first = ShowMesh(3);
        var second = first.Object.Clone().Get<MeshRenderer>()!;
        second.Mesh.Vertices = [.. second.Mesh.Vertices.Select(vertex => vertex * 2)];
        second.Material.Color = new Color32(0, 0, 0);
        Assert.Multiple(() =>
        {
            Assert.That(Drawn(), Is.EqualTo([3, 6]));
            Assert.That(Backend.Frame.Vertices[0].Color, Is.EqualTo(Color32.White));
            Assert.That(Backend.Frame.Vertices[4].Color, Is.EqualTo(new Color32(0, 0, 0)));
        });
    }

    [Test]
    public void ATurnAboutTheUprightAxisMirrors()
    {
        var thing = Show(4);
        thing.Picture = thing.Picture! with { Pivot = Vector2.Zero };
        thing.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
        Drawn();
        Assert.That(Backend.Frame.Vertices[1].Position.X, Is.EqualTo(-4).Within(0.001f));
    }

    [Test]
    public void PicturesInWindowsAreDrawnWithTheirPanel()
    {
        var root = new SceneObject("UI Root (2D)");
        root.Add<UiRoot>();
        root.Add<UiPanel>();
        Color32 red = new(255, 0, 0), green = new(0, 255, 0), blue = new(0, 0, 255);
        var widget = new SceneObject("widget", root).Add<UiTexture>();
        (widget.Texture, widget.Width, widget.Height, widget.Color) = (Page, 1, 1, green);
        foreach (var (color, queue) in new[] { (blue, Material.DefaultQueue), (red, Material.DefaultQueue - 1) })
        {
            var picture = Show(1);
            picture.Object.Transform.SetParent(widget.Transform);
            (picture.Color, picture.Queue) = (color, queue);
        }
        Drawn();
        Assert.That(Backend.Frame.Vertices.ToArray().Chunk(4).Select(corners => corners[0].Color), Is.EqualTo([red, green, blue]));
    }

    [Test]
    public void TheWindLeansEachPictureInItsOwnTimeAndLeavesItsFoot()
    {
        var (first, second) = (Show(2), Show(2));
        second.Transform.LocalPosition = new Vector3(3, 0, 0);
        first.Sway = second.Sway = 0.1f;
        var leanings = new List<(float First, float Second)>();
        for (int i = 0; i < 40; i++)
        {
            Loop.Step(0.2f);
            float[] x = [.. Backend.Frame.Vertices.ToArray().Select(corner => corner.Position.X)];
            Assert.That((x[2], x[6]), Is.EqualTo((-1f, 2f)));
            leanings.Add((x[0] - x[2], x[4] - x[6]));
        }

        Assert.That(leanings.Max(lean => lean.First), Is.InRange(0.03f, 0.1f));
        Assert.That(leanings.Min(lean => lean.First), Is.InRange(-0.1f, -0.03f));
        Assert.That(leanings.Max(lean => Math.Abs(lean.First - lean.Second)), Is.GreaterThan(0.01f));
    }

    private static SpriteRenderer Show(int width, float depth = 0)
    {
        var thing = Place(depth).Add<SpriteRenderer>();
        thing.Picture = new AtlasSprite($"{width}", Page, new RectInt(0, 0, width, 1), default, default, new Vector2(width / 2f, 0), 100);
        return thing;
    }

    private static MeshRenderer ShowMesh(int width, float depth = 0)
    {
        var thing = Place(depth).Add<MeshRenderer>();
        thing.SharedMesh = Mesh.Quad(new Rect(0, 0, width, 1), Rect.Whole);
        thing.SharedMaterial = new Material { Texture = Page };
        return thing;
    }

    private static void ShowPanel(int width, float depth)
    {
        var panel = Place(depth);
        panel.Add<UiPanel>();
        var widget = panel.Add<UiTexture>();
        (widget.Texture, widget.Width, widget.Height) = (Page, width, 1);
    }

    private static SceneObject Place(float depth)
    {
        var place = new SceneObject("thing");
        place.Transform.LocalPosition = new Vector3(0, 0, depth);
        return place;
    }

    private int[] Drawn()
    {
        Loop.Step(0);
        return [.. Backend.Frame.Vertices.ToArray().Chunk(4)
            .Select(corners => (int)MathF.Round(Math.Abs(corners[1].Position.X - corners[0].Position.X)))];
    }
}
