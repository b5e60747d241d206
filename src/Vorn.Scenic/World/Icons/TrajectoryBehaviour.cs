using System.Collections;
using System.Numerics;
using Common.Math;

namespace Vorn.Scenic;

/// <summary>Lets its object fly along an arc.</summary>
public sealed class TrajectoryBehaviour : SceneScript
{
    /// <summary>In seconds.</summary>
    public float Duration = 1;

    /// <summary>How high the arc is for its length; a value between the two is drawn for each flight.</summary>
    public float AmplitudeMin, AmplitudeMax;

    /// <summary>Local positions, between which the target is drawn.</summary>
    public Vector3 TargetPositionMin, TargetPositionMax;

    /// <summary>Where the arc rises to.</summary>
    public Vector3 Direction = Vector3.UnitY;

    /// <summary>Fly when the object first appears.</summary>
    public bool StartAutomatically = true;

    /// <summary>Seconds before each flight.</summary>
    public float Delay;

    private Action? finishedCallback;

    public void StartManually(Action? finishedCallback = null) => StartManually(Delay, finishedCallback);

    public void StartManually(float delay, Action? finishedCallback = null)
    {
        this.finishedCallback = finishedCallback;
        StartRoutine(Fly(delay));
    }

    protected override void OnCreate()
    {
        if (StartAutomatically)
            StartManually();
    }

    private IEnumerator Fly(float delay)
    {
        if (delay > 0)
            yield return new Wait(delay);

        var start = ScenicConversionHelper.ScenicToCommon(Transform.LocalPosition);
        var end = ScenicConversionHelper.ScenicToCommon(Vector3.Lerp(TargetPositionMin, TargetPositionMax, Rnd.Value));
        var direction = ScenicConversionHelper.ScenicToCommon(Direction);
        float amplitude = Rnd.Range(AmplitudeMin, AmplitudeMax), total = Trajectory.GetTotalDistance(start, end, amplitude);
        for (float timer = 0; timer < Duration;)
        {
            timer += Time.Delta;
            Transform.LocalPosition = ScenicConversionHelper.CommonToScenic(
                Trajectory.GetPositionByDistance(start, end, direction, amplitude, timer / Duration * total));
            yield return Wait.EndOfFrame;
        }

        finishedCallback?.Invoke();
    }
}
