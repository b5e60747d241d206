using System.Numerics;
using Common.Math;

namespace Vorn.Scenic;

/// <summary>
/// Moves a figure by the clips of the player beside it: "idle" and others that begin so, "attention", "joy", "sad", and for
/// each way of walking one that ends in "_front" and one in "_back". Unmirrored the figure looks to the lower left.
/// </summary>
public sealed class CharacterControllerDefault : CharacterController
{
    /// <summary>Its ways of walking, such as "walk01". Without any it glides.</summary>
    public string[] WalkAnimations = [];

    private List<SpriteFrames> frames = [];

    /// <summary>Tiles per second.</summary>
    public float MoveSpeed { get; set; } = 0.56f;

    public string? AnimationWalkFront { get; set; }

    public string? AnimationWalkBack { get; set; }

    public ClipPlayer Clips => field ??= Object.Get<ClipPlayer>()!;

    public override ICitizenBehaviour CreateBehaviour(ViewCitizenData citizenData, string? behaviour, ViewCustomDataSet dataSet)
    {
        switch (behaviour)
        {
            case CitizenBehaviours.Attention:
                return new CitizenBehaviourAttention(citizenData);
            case CitizenBehaviours.Joy or CitizenBehaviours.Sad:
                return new CitizenBehaviourOneShot(citizenData, dataSet, clip: behaviour);
            default:
                dataSet["moveHandler"] = (Action<Vector3F>)Move;
                return new CitizenBehaviourWalk(citizenData, dataSet);
        }
    }

    /// <summary>Lets the figure take its steps in this direction, along x or z.</summary>
    public void Move(Vector3F direction)
    {
        bool isMirrored = direction.X != 0;
        if (isMirrored != Transform.LocalScale.X < 0)
        {
            Transform.LocalScale = new Vector3(isMirrored ? -1 : 1, 1, 1);
            foreach (var pictures in frames)
                pictures.Show();
        }

        if (((isMirrored ? direction.X > 0 : direction.Z < 0) ? AnimationWalkFront : AnimationWalkBack) is { } animation)
            SwitchWalkAnimation(animation);
    }

    /// <summary>Takes another clip without falling out of step.</summary>
    public void SwitchWalkAnimation(string animation)
    {
        if (Clips.IsPlaying(animation))
            return;

        float phase = Clips.Current is { } current ? Clips[current].Phase : 0;
        if (Clips.Play(animation))
            Clips[animation].Phase = phase;
    }

    protected override void OnCreate() => frames = Object.GetAllBelow<SpriteFrames>(inactive: true);
}
