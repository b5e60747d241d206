/*
 * Checks scripts that change a picture's mesh, material, collider or animation, and the stacking
 * of a tower's segments. Most tests build a unit quad with Picture, add one script to it, step the
 * loop and read the renderer back. The birds come from a blueprint with an animator instead, and
 * the tower from the fixture's Show.
 */
using System.Numerics;

namespace Vorn.Scenic.Tests;

/// <summary>The small scripts that a blueprint may put on a picture.</summary>
public sealed class SpriteScriptsTest : PlayfieldFixture
{
    [Test]
    public void ASpriteIsMirroredAndComesBack()
    {
        var renderer = Picture();
        renderer.Transform.LocalPosition = new Vector3(0.3f, 1, 0);
        // The spread makes a copy, so the comparison still holds the first coordinates after the
        // script has changed the mesh.
        Vector2[] drawn = [.. renderer.SharedMesh.UV];
        var sprite = renderer.Object.Add<TileSprite>();
        sprite.SetRotation(1);
        // Another rotation that also mirrors must leave the picture mirrored once. Turning it a
        // second time would bring x back to 0.3.
        sprite.SetRotation(255);
        Assert.That(renderer.Transform.LocalPosition, Is.EqualTo(new Vector3(-0.3f, 1, 0)));
        Assert.That(renderer.SharedMesh.UV, Is.EqualTo(drawn.Select(uv => uv with { X = 1 - uv.X })));
        sprite.SetRotation(0);
        Assert.That((renderer.Transform.LocalPosition.X, renderer.SharedMesh.UV), Is.EqualTo((0.3f, drawn)));
    }

    [Test]
    public void ASequenceGoesOnOnlyWhileItIsSeen()
    {
        var renderer = Picture();
        var sequence = renderer.Object.Add<AnimationFrameSequence>();
        // The frames cover u 0 to 0.25 and 0.5 to 0.75. The first vertex lies on the left edge, so
        // its u tells which frame is drawn.
        sequence.Frames = [new() { UVs = new(0, 0, 0.25f, 1), Duration = 0.25f }, new() { UVs = new(0.5f, 0, 0.25f, 1), Duration = 1 }];
        Step(24);
        Assert.That(renderer.SharedMesh.UV[0], Is.EqualTo(new Vector2(0, 1)), "there is no camera yet");

        // Stands in front of the picture at z -20; only now does the sequence's time begin to run.
        new SceneObject("camera") { Transform = { LocalPosition = new Vector3(0, 0, -20) } }.Add<Camera>();
        Step(24);
        Assert.That(renderer.SharedMesh.UV[0].X, Is.EqualTo(0.5f));
        sequence.SetRotation(1);
        // Mirroring puts the right edge first, 0.5 + 0.25 = 0.75, and it takes effect without
        // waiting for the next frame.
        Assert.That(renderer.SharedMesh.UV[0].X, Is.EqualTo(0.75f));
        Step(32);
        Assert.That(renderer.SharedMesh.UV[0].X, Is.EqualTo(0.25f), "the first again, still mirrored");
    }

    [Test]
    public void SheetFlowAndQueueLeaveTheSharedMaterialAlone()
    {
        var shared = new Material();
        var (sheet, river, flag) = (Picture(shared), Picture(shared), Picture(shared));
        sheet.Object.Add<AnimationSpriteSheet>();
        river.Object.Add<AnimationScrollTexture>().SpeedX = 2;
        flag.Object.Add<ScenicSetRenderQueue>().RenderQueue = 3100;
        // At speed 2 the river moves 2 * 0.21 = 0.42, to the negative side. In the same time the
        // sheet goes one cell on, a cell being a quarter wide and half high.
        Loop.Step(0.21f);
        Assert.That((sheet.Material.Offset, sheet.Material.Scale), Is.EqualTo((new Vector2(0.25f, 0), new Vector2(0.25f, 0.5f))));
        Assert.That(river.Material.Offset.X, Is.EqualTo(-0.42f).Within(1e-4f));
        // Reading Material gives the renderer's own copy, so the changes show there while the
        // shared one keeps its default queue and zero offset.
        Assert.That((flag.Queue, shared.Queue, shared.Offset), Is.EqualTo((3100, Material.DefaultQueue, Vector2.Zero)));
    }

    [Test]
    public void OnlyOneMaterialOfAFigureIsSwapped()
    {
        var (coat, cloak, skin) = (new Material(), new Material(), new Material());
        var figure = new SceneObject("figure");
        figure.Add<ClipPlayer>();
        var (body, head) = (Picture(coat, figure), Picture(skin, figure));
        var swap = figure.Add<BonemotionAutoSwapMaterial>();
        (swap.OriginalMaterial, swap.SwapMaterial) = (coat, cloak);
        // The swap script does its work when the loop runs, after both materials have been set.
        Step();
        Assert.That((body.SharedMaterial, head.SharedMaterial), Is.EqualTo((cloak, skin)));
    }

    [Test]
    public void TheWholeRectangleOfAPictureIsHit()
    {
        Picture().Object.Add<MeshBoundsCollider>();
        // The quad ends at x 1, so 0.95 hits near its upper corner and 1.05 misses. The mask ~0
        // lets all layers take part.
        Assert.That((IsHit(0.95f), IsHit(1.05f)), Is.EqualTo((true, false)));

        static bool IsHit(float x) => ScenicCollision.Raycast(new Ray(new Vector3(x, 0.95f, -20), Vector3.UnitZ), out _, ~0);
    }

    [Test]
    public void CopiesOfAFigureDoNotMoveInStep()
    {
        // The height changes along the whole clip, so a bird's y shows where in the clip it began.
        Write("clips/bird.xml", """<clips><clip name="sit" wrap="Loop"><track y="0 0, 9 1"/></clip></clips>""");
        Write("animators/bird.xml", """
            <animator>
              <state name="sit" clip="sit"><to state="peck" when="mood = 1"/><to state="sing" when="mood = 2"/>
                <to state="never" when="mood = 3"/></state>
              <state name="peck" clip="sit"/><state name="sing" clip="sit"/><state name="never" clip="sit"/>
            </animator>
            """);
        // The maximum 2 is itself drawn, as "sing" must occur, and 3 is not, so "never" stays out
        // of reach. A mood of 0 leaves the bird in "sit".
        WriteBlueprint("bird", """
            <object><ClipPlayer Clips="asset:bird" PlayOnEnable="false"/><Animator Graph="asset:bird"/><AnimatorRandomStartTime/>
              <AnimatorRandomState ParameterName="mood" ParameterMaxValue="2"/></object>
            """);
        // A fixed seed makes the draws repeatable; otherwise 30 birds could by chance miss a
        // state.
        Rnd.Seed(1);
        // ToList is needed, since a lazy query would create new birds at each of the checks below.
        var birds = Enumerable.Range(0, 30).Select(_ => Blueprint.Create("bird").Get<Animator>()!).ToList();
        Step(3);
        Assert.That(birds.Select(bird => bird.State()).Distinct(), Is.EquivalentTo(["sit", "peck", "sing"]));
        Assert.That(birds.Where(bird => bird.State() == "sit").Select(bird => bird.Transform.LocalPosition.Y), Is.Unique);
    }

    [Test]
    public void ATowerHasASegmentForEachLevelAndScaffoldingWhileItIsBuilt()
    {
        string[] parts = ["segment-middle", "segment-top", "construct-bottom", "construct-middle", "construct-top"];
        var tower = Show(CreateItem(Tower));
        // The tags tell the stacking which child plays which role, so the names here must equal
        // those of the children made next.
        tower.Asset = new() { Sprites = [.. parts.Select(part => new TileObjectSprite { Asset = part, Tags = [part] })] };
        Array.ForEach(parts, part => _ = new SceneObject(part, tower.Object));
        new SceneObject("stack", tower.Object).Add<TileObjectDisplayObjectStackable>().Size = new Vector3(0, 2, 0);
        Step(2);
        // Three levels of height 2 start at 0, 2 and 4. A middle segment for each and the top at 4
        // make four.
        Assert.That(Heights("segment"), Is.EquivalentTo([0, 2, 4, 4]));
        Assert.That(Heights("construct"), Is.Empty);

        new PlayfieldProxy { View = new View() }.SetTileObjectViewState(tower.Model!, TileObjectViewState.Constructing);
        Step();
        // Scaffolding adds a bottom piece at 0 to the same pattern, which makes five; before the
        // state changed it was hidden.
        Assert.That(Heights("construct"), Is.EquivalentTo([0, 0, 2, 4, 4]));

        IEnumerable<float> Heights(string kind) => tower.Object.Children
            .Where(part => part.Active && part.Name.StartsWith(kind, StringComparison.Ordinal))
            .Select(part => part.Transform.LocalPosition.Y);
    }

    private static MeshRenderer Picture(Material? material = null, SceneObject? parent = null)
    {
        var renderer = new SceneObject("picture", parent).Add<MeshRenderer>();
        (renderer.SharedMesh, renderer.SharedMaterial) = (Mesh.Quad(new Rect(0, 0, 1, 1), Rect.Whole), material ?? new());
        return renderer;
    }
}
