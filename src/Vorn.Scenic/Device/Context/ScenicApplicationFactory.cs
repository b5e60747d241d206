namespace Vorn.Scenic;

public static class ScenicApplicationFactory
{
    /// <summary>A desktop's context holds its folder: dispose it when the game has ended.</summary>
    /// <param name="phone">Knows label and version itself.</param>
    public static IApplicationContext GetContext(string dataFolder, string label, VersionInfo version, IAndroidBridge? phone = null) =>
        phone != null ? new ScenicAndroidContext(dataFolder, phone) : new ScenicApplicationContext(dataFolder, label, version);
}
