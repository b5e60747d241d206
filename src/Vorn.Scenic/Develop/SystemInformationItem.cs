namespace Vorn.Scenic;

public enum SystemInformationItem
{
    FPS = 0,
    SystemMemorySize = 1,
    GraphicsMemorySize = 2,

    /// <summary>What the game's objects take now.</summary>
    SystemMemory = 3,
}
