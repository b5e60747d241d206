using Common.Logging;

namespace Vorn.Scenic;

/// <summary>What a program that runs the game on a phone passes on to its system. Every call may fail.</summary>
public interface IAndroidBridge
{
    string FilesFolder { get; }

    string PackageName { get; }

    string PackageCodePath { get; }

    string? Label { get; }

    (string Name, int Code) Version { get; }

    (string Language, string Country) Locale { get; }

    (string Id, bool IsTrackingLimited) Advertising { get; }

    bool HasAmazonStore { get; }

    void Log(Level level, string message);

    void StartActivity(string action, string address);
}
