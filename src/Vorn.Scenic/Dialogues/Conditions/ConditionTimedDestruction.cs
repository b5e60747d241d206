using System.Collections;

namespace Vorn.Scenic;

/// <summary>Calls back after a while, and may destroy its object then.</summary>
public sealed class ConditionTimedDestruction : SceneScript
{
    /// <summary>Destroys the object by itself, without a callback.</summary>
    public bool UsePresetTimer;

    /// <summary>In seconds.</summary>
    public float PresetTimer;

    public void StartManually(bool destruct, Action<ConditionTimedDestruction>? callback = null) => StartRoutine(Run(destruct, callback));

    public void StartManually(float timer, bool destruct, Action<ConditionTimedDestruction>? callback = null)
    {
        PresetTimer = timer;
        StartManually(destruct, callback);
    }

    protected override void OnCreate()
    {
        if (UsePresetTimer)
            StartManually(destruct: true);
    }

    private IEnumerator Run(bool destruct, Action<ConditionTimedDestruction>? callback)
    {
        yield return new Wait(PresetTimer);
        callback?.Invoke(this);
        if (destruct)
            Object.Destroy();
    }
}
