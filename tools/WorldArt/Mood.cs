namespace WorldArt;

/// <summary>What a face shows.</summary>
internal enum Mood
{
    Smiling,
    Blinking,
    Calling,
    Laughing,
    Sad,
}
