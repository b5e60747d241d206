namespace Engine;

internal sealed record AssetFile(AssetKind Kind, string Alias, string Path)
{
    public string Key { get; } = Assets.KeyOf(Alias);
}
