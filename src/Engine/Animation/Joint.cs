using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>One object that clips move. It remembers how the object stands without them.</summary>
internal sealed class Joint(SceneObject target)
{
    private const int Position = 1 << (int)TrackKind.X | 1 << (int)TrackKind.Y | 1 << (int)TrackKind.Z;
    private const int Rotation = 1 << (int)TrackKind.Turn | 1 << (int)TrackKind.TurnX | 1 << (int)TrackKind.TurnY;
    private const int Scale = 1 << (int)TrackKind.ScaleX | 1 << (int)TrackKind.ScaleY;
    private const int Alpha = 1 << (int)TrackKind.Alpha, Active = 1 << (int)TrackKind.Active, Frame = 1 << (int)TrackKind.Frame;

    private Sums sums;
    private readonly IAlpha? fading = target.Get<IAlpha>();
    private readonly IFrames? frames = target.Get<IFrames>();
    private float strongest;

    private Vector3 position, scale, writtenPosition, writtenScale;
    private Quaternion rotation, writtenRotation;
    private float alpha;
    private int frame;
    private bool active;

    // What the clips move now, and what is not as it was without them.
    private int moved, changed;

    public SceneObject Target => target;

    public void Begin()
    {
        moved = 0;
        strongest = 0;
        sums = default;
    }

    public void Add(TrackKind kind, float value, float weight)
    {
        moved |= 1 << (int)kind;
        switch (kind)
        {
            case TrackKind.Active or TrackKind.Frame:
                // These cannot be mixed: the clip that is seen most decides.
                if (weight < strongest)
                    return;
                strongest = weight;
                sums[(int)kind] = value;
                break;
            case TrackKind.ScaleX or TrackKind.ScaleY or TrackKind.Alpha:
                sums[(int)kind] += (value - 1) * weight;
                break;
            default:
                sums[(int)kind] += value * weight;
                break;
        }
    }

    /// <summary>If the object was moved since the last clip ended, that is its new rest position.</summary>
    public void Settle()
    {
        var at = target.Transform;
        if (at.LocalPosition != writtenPosition)
            changed &= ~Position;
        if (at.LocalRotation != writtenRotation)
            changed &= ~Rotation;
        if (at.LocalScale != writtenScale)
            changed &= ~Scale;
    }

    public void Write()
    {
        Remember(moved & ~changed);
        var at = target.Transform;
        int due = moved | changed;
        if ((due & Position) != 0)
        {
            at.LocalPosition = writtenPosition =
                position + new Vector3(sums[(int)TrackKind.X], sums[(int)TrackKind.Y], sums[(int)TrackKind.Z]);
        }

        if ((due & Rotation) != 0)
            at.LocalRotation = writtenRotation = rotation * Turned();
        if ((due & Scale) != 0)
            at.LocalScale = writtenScale = scale * new Vector3(1 + sums[(int)TrackKind.ScaleX], 1 + sums[(int)TrackKind.ScaleY], 1);
        if ((due & Alpha) != 0 && fading != null)
            fading.Alpha = Math.Clamp(alpha * (1 + sums[(int)TrackKind.Alpha]), 0, 1);
        if ((due & Frame) != 0 && frames != null)
            frames.Frame = (moved & Frame) != 0 ? (int)sums[(int)TrackKind.Frame] : frame;
        changed = moved;
        if ((due & Active) != 0)
            target.SetActive((moved & Active) != 0 ? sums[(int)TrackKind.Active] >= 0.5f : active);
    }

    private void Remember(int kinds)
    {
        var at = target.Transform;
        if ((kinds & Position) != 0 && (changed & Position) == 0)
            position = at.LocalPosition;
        if ((kinds & Rotation) != 0 && (changed & Rotation) == 0)
            rotation = at.LocalRotation;
        if ((kinds & Scale) != 0 && (changed & Scale) == 0)
            scale = at.LocalScale;
        if ((kinds & Alpha) != 0)
            alpha = fading?.Alpha ?? 1;
        if ((kinds & Frame) != 0)
            frame = frames?.Frame ?? 0;
        if ((kinds & Active) != 0)
            active = target.ActiveSelf;
    }

    private Quaternion Turned()
    {
        const float toRadians = MathF.PI / 180;
        float x = sums[(int)TrackKind.TurnX], y = sums[(int)TrackKind.TurnY], z = sums[(int)TrackKind.Turn] * toRadians;
        return x == 0 && y == 0
            ? new Quaternion(0, 0, MathF.Sin(z / 2), MathF.Cos(z / 2))
            : Quaternion.CreateFromYawPitchRoll(y * toRadians, x * toRadians, z);
    }

    [InlineArray((int)TrackKind.Frame + 1)]
    private struct Sums
    {
        private float first;
    }
}
