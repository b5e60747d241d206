namespace Vorn.Scenic;

/// <remarks>Small pictures of tile objects, for windows.</remarks>
public static partial class ScenicTileObjectRepresentationFactory
{
    private static readonly Dictionary<string, Texture?> Thumbnails = [];

    /// <param name="callback">
    /// Gets the pictures by alias, always and once, unless the job was terminated. One that the content lacks has no texture.
    /// </param>
    public static IViewLoadJob LoadThumbnails(
        TileObjectDefinition[] definitions, Action<IReadOnlyDictionary<string, Texture?>> callback, ScenicResourceManager resourceManager)
    {
        var job = new ViewLoadJob();
        var shown = definitions.Where(definition => definition is { Asset.Length: > 0 }).ToList();
        LoadDescriptions([.. shown.Select(definition => GetMappedAssetName(definition.Asset))], resourceManager, () =>
        {
            var aliases = shown.Select(GetThumbnailAlias).Distinct().ToList();
            string[] missing = [.. aliases.Where(alias => !Thumbnails.ContainsKey(alias))];
            if (missing.Length == 0)
            {
                Finish(aliases);
                return;
            }

            resourceManager.QueueDirect<Texture>(missing, textures =>
            {
                foreach (string alias in missing)
                    Thumbnails.TryAdd(alias, textures.GetValueOrDefault(alias));
                Finish(aliases);
            });
        });
        return job;

        void Finish(List<string> aliases)
        {
            job.IsRunning = false;
            if (!job.IsTerminated)
                callback(aliases.ToDictionary(alias => alias, alias => Thumbnails[alias]));
        }
    }

    private static string GetThumbnailAlias(TileObjectDefinition definition)
    {
        string thumbnail = Descriptions[GetMappedAssetName(definition.Asset)].GetLevel(definition.BuildingLevel).Thumbnail;
        return Folder + thumbnail[(thumbnail.LastIndexOf('/') + 1)..];
    }
}
