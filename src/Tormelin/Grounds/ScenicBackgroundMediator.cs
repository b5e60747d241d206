namespace Tormelin;

/// <summary>Shows what lies behind everything: the sea, as far as the player can look.</summary>
internal sealed class ScenicBackgroundMediator : ScenicMediator<ScenicBackgroundMediator>
{
    public override void Load()
    {
        Sea.Lay();
        OnLoadFinished();
    }
}
