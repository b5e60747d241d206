namespace Tormelin;

/// <summary>Notes what happens in the game.</summary>
internal sealed class Tracker : ScenicLoaderBrickBase
{
    public override void Init(ScenicLoader loader) => loader.AddAppender(new ScenicNativeLogAppender(loader.ApplicationContext));
}
