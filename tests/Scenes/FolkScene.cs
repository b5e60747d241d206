/*
 * Shows the blueprints directly under Characters in rows, next to one dragon. Build collects the
 * figures' clip players and the dragon in a Show, whose OnUpdate moves all of them on to their
 * next clip or state at the same moment. The test opens the same scene without a window, finds the
 * dragon by the name that Build gives it, and checks that its animator follows ChangeState.
 */
using System.Numerics;
using Engine;
using Vorn.Scenic;

namespace Tormelin.Scenes;

/// <summary>All figures with all their clips in turn, and a dragon whose animator is told what to do.</summary>
public sealed class FolkScene : TestScene
{
    private const int PerRow = 5;

    [Test]
    public void TheAnimatorFollowsTheDragonsState()
    {
        using var backend = new HeadlessBackend();
        var loop = Open(backend);
        var dragon = SceneObject.Find("dragon")!.Get<TileObjectMonsterAdvancedDisplayObject>()!;
        foreach (var (state, name) in new[] { (MonsterState.Feed, "feed"), (MonsterState.Walk, "walk"), (MonsterState.Idle, "idle") })
        {
            dragon.ChangeState(state);
            Run(loop, frames: 2);
            Assert.That(dragon.Object.Get<Animator>()!.State(), Is.EqualTo(name));
        }
    }

    protected override void Build()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        (camera.Size, camera.Transform.LocalPosition) = (3.2f, new Vector3(0, 0, -20));
        var ground = new SceneObject("ground").Add<MeshRenderer>();
        ground.SharedMesh = Mesh.Quad(new Rect(-8, -4, 8, 4), Rect.Whole);
        ground.SharedMaterial = new Material { Texture = Assets.Get<Texture>("ground-grass"), Queue = 2000 };

        var show = new SceneObject("show").Add<Show>();
        // The pattern wants exactly two parts, so Characters/a passes and Characters/a/b does not.
        foreach (var (i, alias) in Assets.Aliases<SceneObject>().Where(alias => alias.Split('/') is ["Characters", _]).Index())
        {
            var figure = Blueprint.Create(alias);
            figure.Transform.LocalPosition = new Vector3((i % PerRow * 1.1f) - 4.8f, 1 - (i / PerRow * 1.5f), -i / 10f);
            show.Figures.Add(figure.Get<ClipPlayer>()!);
        }

        var dragon = Blueprint.Create("Sprites/dragon_tame");
        (dragon.Name, dragon.Transform.LocalPosition) = ("dragon", new Vector3(2.6f, -0.5f, -5));
        show.Dragon = dragon.Get<TileObjectMonsterAdvancedDisplayObject>()!;
    }

    private sealed class Show : SceneScript
    {
        private const float Seconds = 2.2f;

        private int turn = -1;

        public List<ClipPlayer> Figures { get; } = [];

        public TileObjectMonsterAdvancedDisplayObject Dragon { get; set; } = null!;

        protected override void OnUpdate()
        {
            // turn starts at -1, so the first change comes after 2.2 seconds and the next after
            // 4.4.
            if (Time.Now < (turn + 2) * Seconds)
                return;

            turn++;
            // Each figure wraps by its own number of clips: with 3 clips, turn 4 plays clip 1.
            foreach (var figure in Figures)
                figure.Play(figure.Clips[turn % figure.Clips.Length].Name);
            // Adds 0, 1 or 2 to Idle, so this relies on the order of the values in MonsterState.
            Dragon.ChangeState(MonsterState.Idle + (turn % 3));
        }
    }
}
