namespace Tormelin.Scenes;

/// <summary>The same on its first level.</summary>
public sealed class VillageScene : TownScene
{
    protected override int HighestLevel => 1;
}
