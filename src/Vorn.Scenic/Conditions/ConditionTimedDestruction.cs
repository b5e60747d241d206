using System.Collections;

namespace Vorn.Scenic;

/// <summary>Ends its object after some seconds, and tells whoever waits for it.</summary>
public sealed class ConditionTimedDestruction : SceneScript
{
    /// <summary>Begins by itself, as soon as the object is there.</summary>
    public bool UsePresetTimer;

    /// <summary>In seconds.</summary>
    public float PresetTimer;

    /// <param name="destruct">Whether the object goes at the end.</param>
    public void StartManually(bool destruct, Action<ConditionTimedDestruction>? callback = null) => StartManually(destruct, PresetTimer, callback);

    /// <inheritdoc cref="StartManually(bool, Action{ConditionTimedDestruction}?)"/>
    public void StartManually(bool destruct, float timer, Action<ConditionTimedDestruction>? callback = null)
    {
        PresetTimer = timer;
        StartRoutine(Run(destruct, callback));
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
