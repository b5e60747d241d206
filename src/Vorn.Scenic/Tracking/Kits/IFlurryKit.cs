namespace Vorn.Scenic;

/// <summary>What <see cref="ScenicTrackingFlurry"/> needs of its service.</summary>
public interface IFlurryKit
{
    void SetLogEnabled(bool enabled);

    void SetContinueSessionTime(int milliseconds);

    void StartSession(string key);

    void EndSession();

    void LogEvent(string eventName, IReadOnlyDictionary<string, string>? parameters);

    /// <summary>May be called on any thread.</summary>
    void LogError(string errorId, string message, string errorClass);
}
