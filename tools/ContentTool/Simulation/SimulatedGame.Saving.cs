using Vorn.Scenic;

namespace ContentTool;

internal sealed partial class SimulatedGame
{
    private const int OldestVersion = 1;
    private const string Saves = "progress";

    public static bool IsPlayedIn(string folder) =>
        Path.Combine(folder, Saves) is var saves && Directory.Exists(saves) && Directory.EnumerateFiles(saves).Any();

    /// <summary>Writes the world as the game does; it goes on with it when the folder is its --data.</summary>
    public void Save(string folder)
    {
        var keys = Config.Load().Progress;
        var config = new ProgressConfig(OldestVersion);
        if (keys.Encrypt)
            config.SetEncryption(keys.EncryptKey, keys.EncryptIv);
        var files = new FileSystemProgressIO(1, 1, new PersistentDataHandler(folder, Saves));
        var saves = new ProgressManager(config, settings, files);
        Exception? failure = null;
        saves.SaveContent(saves.CreateSaveJob(ProgressSource.Local, World, callback: result => failure = result.Error));
        saves.Flush(ProgressSource.Local, TimeSpan.FromSeconds(10));
        if (failure is not null)
            throw new IOException(failure.Message, failure);
    }
}
