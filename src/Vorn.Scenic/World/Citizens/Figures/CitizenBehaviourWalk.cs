/*
 * Alternates between two inner behaviours, walking and resting. Update runs the current one; when
 * its Run returns false, it is stopped and the other is played. Walking moves the citizen's Delta
 * along his NavigationPath, asks the handler for a new path at the end, and places him anew each
 * frame. A path must therefore be set before the first Update.
 */
using Common.Math;

namespace Vorn.Scenic;

/// <summary>Strolls through the streets, and rests after a while.</summary>
/// <param name="dataSet">Holds "randomPathHandler" and "moveHandler".</param>
public sealed class CitizenBehaviourWalk(ViewCitizenData citizenData, ViewCustomDataSet dataSet) : ICitizenBehaviour
{
    private readonly WalkBehaviour walking = new(
        citizenData, (RandomPathHandler)dataSet["randomPathHandler"]!, (Action<Vector3F>)dataSet["moveHandler"]!);

    private readonly IdleBehaviour idle = new(citizenData.CharacterController.Clips);
    private IBehaviour? currentBehaviour;

    private interface IBehaviour
    {
        void Play();

        /// <returns>False when it has finished.</returns>
        bool Run(float delta);

        void Stop();
    }

    public ViewCitizenData CitizenData => citizenData;

    public void Play() => (currentBehaviour ??= walking).Play();

    /// <summary>
    /// Keeps the current behaviour, so that Play takes up the same one, while Stop forgets it and
    /// the next Play begins with walking.
    /// </summary>
    public void Pause() => currentBehaviour?.Stop();

    public void Stop()
    {
        Pause();
        currentBehaviour = null;
    }

    public void Update(float delta)
    {
        if (currentBehaviour == null || currentBehaviour.Run(delta))
            return;

        currentBehaviour.Stop();
        currentBehaviour = currentBehaviour == walking ? idle : walking;
        currentBehaviour.Play();
    }

    private sealed class WalkBehaviour(ViewCitizenData data, RandomPathHandler generateRandomPathHandler, Action<Vector3F> moveHandler)
        : IBehaviour
    {
        private readonly CharacterControllerDefault controller = data.CharacterController;

        private readonly (string Name, string Front, string Back)[] cycles =
            Array.ConvertAll(data.CharacterController.WalkAnimations, name => (name, $"{name}_front", $"{name}_back"));

        // The first walk may be short, so that those who come together do not rest together.
        private float finishTimer = Rnd.Range(2f, 60f);

        /// <summary>
        /// A walk that was paused keeps its remaining time; only one that ran out gets a new 30 to
        /// 60 seconds. The walk cycle is drawn anew either way.
        /// </summary>
        public void Play()
        {
            if (finishTimer < 0)
                finishTimer = Rnd.Range(30f, 60f);
            if (cycles.Length == 0)
                return;

            var (name, front, back) = cycles[Rnd.Range(0, cycles.Length)];
            // The second number: how many tiles its feet cover in a second at speed 1.
            var (speed, stride) = name == "walk02" ? (Rnd.Range(1f, 1.3f), 0.45f) : (Rnd.Range(1.1f, 1.6f), 0.56f);
            // The way covered follows from the clips' speed, so that the feet do not slide: walk02
            // at speed 1.2 gives 1.2 * 0.45 = 0.54 tiles a second.
            controller.Clips[front].Speed = controller.Clips[back].Speed = speed;
            (controller.AnimationWalkFront, controller.AnimationWalkBack, controller.MoveSpeed) = (front, back, speed * stride);
        }

        public bool Run(float delta)
        {
            finishTimer -= delta;
            if (finishTimer < 0)
                return false;

            var path = data.NavigationPath!;
            // Delta is the share of the path walked: a MoveSpeed of 0.56 over a Length of 5.6 adds
            // 0.1 a second.
            data.Delta += controller.MoveSpeed / path.Points.Length * delta;
            if (data.Delta > 1)
            {
                // Needs a path of at least two nodes. When the handler knows no way on, he walks
                // the same nodes back.
                data.NavigationPath = generateRandomPathHandler(path, path.Nodes[^1], path.Nodes[^2]) ?? new([.. path.Nodes.Reverse()]);
                data.Delta = 0;
            }

            data.Place();
            moveHandler(data.Points!.LerpDirection(data.Delta));
            return true;
        }

        public void Stop()
        {
            if (controller.AnimationWalkFront is { } front)
                controller.Clips.Stop(front);
            if (controller.AnimationWalkBack is { } back)
                controller.Clips.Stop(back);
        }
    }

    private sealed class IdleBehaviour(ClipPlayer clips) : IBehaviour
    {
        private readonly Clip[] idleClips = Array.FindAll(clips.Clips, clip => clip.Name.StartsWith("idle", StringComparison.Ordinal));
        private float finishTimer, animationChangeTimer;

        public void Play()
        {
            // With no idle clip the time stays 0, so the next Run ends the rest and he walks
            // again.
            finishTimer = 0;
            if (idleClips.Length == 0)
                return;

            finishTimer = Rnd.Range(8f, 12f);
            clips.Stop();
            PlayRandomClip(fade: 0);
        }

        public bool Run(float delta)
        {
            finishTimer -= delta;
            if (finishTimer <= 0)
                return false;

            animationChangeTimer -= delta;
            if (animationChangeTimer < 0)
                PlayRandomClip(fade: 0.3f);
            return true;
        }

        public void Stop() => clips.Stop();

        /// <summary>
        /// Also sets the time to the next change, 4 to 6 seconds, so a rest of 10 shows two or
        /// three clips. The same one may come twice running.
        /// </summary>
        private void PlayRandomClip(float fade)
        {
            clips.Fade(idleClips[Rnd.Range(0, idleClips.Length)].Name, fade);
            animationChangeTimer = Rnd.Range(4f, 6f);
        }
    }
}
