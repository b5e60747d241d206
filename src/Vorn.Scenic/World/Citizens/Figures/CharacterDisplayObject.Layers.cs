/*
 * Play looks a group up by name and gives it to one of two layers: groups that play once go to
 * one, the others to the second. Both layers draw through the figure's one MeshRenderer, so the
 * last to set a frame is the one seen. Each update advances only the one-shot layer while it
 * plays, and otherwise the looping one, which thus goes on from where it was covered. A layer is
 * made at its first use.
 */
namespace Vorn.Scenic;

/// <remarks>
/// Here: figures that have pictures for eight directions and show them on a mesh. What plays once takes over from what loops.
/// </remarks>
public sealed partial class CharacterDisplayObject
{
    /// <summary>The first one plays from the beginning. Without any the figure's own pictures are left alone.</summary>
    public AtlasFrameAnimationGroup[] Animations = [];

    /// <summary>
    /// A layer takes this over when it is made; a later change alters GetAnimationLength but not
    /// the pace of a layer that exists.
    /// </summary>
    public float FrameDurationInSeconds = 1 / 18f;

    private Layer? defaultLayer, oneShotLayer;

    /// <summary>Gets the name of what happens in the picture that has just appeared.</summary>
    public event Action<string>? TriggeredAnimationEvent;

    /// <summary>Does nothing for an unknown name.</summary>
    public void Play(string name)
    {
        if (FindAnimation(name) is not { } group)
            return;

        ref var layer = ref group.WrapMode == AnimationWrapMode.Once ? ref oneShotLayer : ref defaultLayer;
        if (layer == null)
        {
            layer = new Layer(Object, FrameDurationInSeconds);
            layer.TriggeredAnimationEvent += happened => TriggeredAnimationEvent?.Invoke(happened);
        }

        layer.Play(group, Direction);
    }

    public void AddAnimation(AtlasFrameAnimationGroup group) => Animations = [.. Animations, group];

    /// <summary>
    /// Takes out the first match only. A layer that already plays the group holds its own reference
    /// and goes on with it.
    /// </summary>
    public bool RemoveAnimation(AtlasFrameAnimationGroup group)
    {
        List<AtlasFrameAnimationGroup> rest = [.. Animations];
        bool isRemoved = rest.Remove(group);
        Animations = [.. rest];
        return isRemoved;
    }

    /// <summary>In seconds, as seen from the present side.</summary>
    public float GetAnimationLength(string name) =>
        FindAnimation(name) is { } group ? FrameDurationInSeconds * GetFrames(group, Direction).Count : 0;

    /// <summary>
    /// A looping animation counts as playing also while a one-shot one covers it.
    /// </summary>
    public bool IsAnimationPlaying(string name) => Plays(oneShotLayer, name) || Plays(defaultLayer, name);

    /// <summary>
    /// Each group needs an entry for every Direction in the enum's order, with its atlas present.
    /// </summary>
    private static IReadOnlyList<AtlasSprite> GetFrames(AtlasFrameAnimationGroup group, Direction direction) =>
        group.Animations[(int)direction].Atlas!.Sprites;

    private bool Plays(Layer? layer, string name) => layer?.Animation?.Name == name && layer.IsPlaying(Direction);

    private AtlasFrameAnimationGroup? FindAnimation(string name) => Array.Find(Animations, group => group.Name == name);

    /// <summary>Plays one group of pictures on the figure's mesh.</summary>
    public sealed class Layer(SceneObject figure, float frameDurationInSeconds)
    {
        private readonly MeshRenderer renderer = figure.Get<MeshRenderer>() ?? figure.Add<MeshRenderer>();
        private readonly Mesh mesh = ScenicMeshHelper.CreateSimpleMesh();
        private int animationCurrentFrame;
        private double animationChangeTime;
        private bool isPlaying;

        public event Action<string>? TriggeredAnimationEvent;

        public AtlasFrameAnimationGroup? Animation { get; private set; }

        public void Play(AtlasFrameAnimationGroup group, Direction direction)
        {
            (Animation, animationCurrentFrame) = (group, 0);
            Play(direction);
        }

        /// <summary>Goes on where it was paused.</summary>
        public void Play(Direction direction)
        {
            isPlaying = true;
            SetFrame(animationCurrentFrame, direction);
        }

        public void Stop() => (isPlaying, animationCurrentFrame, animationChangeTime) = (false, 0, 0);

        public void Pause() => isPlaying = false;

        public bool IsPlaying(Direction direction) =>
            Animation != null && isPlaying && animationCurrentFrame < GetFrames(Animation, direction).Count;

        /// <summary>
        /// Moves on by at most one frame per call, however much time has passed. With 9 sprites,
        /// frame 8 is the last: a group that plays once stops there, a looping one goes to (8 + 1)
        /// % 9 = 0.
        /// </summary>
        public void Update(Direction direction)
        {
            if (Animation == null || Time.Now <= animationChangeTime)
                return;

            int count = GetFrames(Animation, direction).Count;
            if (Animation.WrapMode == AnimationWrapMode.Once && animationCurrentFrame + 1 >= count)
                Stop();
            else
                SetFrame((animationCurrentFrame + 1) % count, direction);
        }

        public void SetFrame(int frame, Direction direction)
        {
            if (Animation == null)
                return;

            animationCurrentFrame = frame;
            var sprite = GetFrames(Animation, direction)[frame];
            // North to SouthEast (0 to 3) are asked for mirrored, South to NorthWest (4 to 7) are
            // not.
            renderer.SharedMesh = ScenicMeshHelper.CreateMeshFromSpriteData(sprite, mirrored: direction <= Direction.SouthEast, mesh);
            renderer.Material.Texture = sprite.Texture;
            animationChangeTime = Time.Now + frameDurationInSeconds;
            // Raised last, when frame and time are already set, so a handler may start another
            // animation without having it overwritten.
            if (Animation.GetEventByFrame(frame) is { } happened)
                TriggeredAnimationEvent?.Invoke(happened);
        }
    }
}
