using System.Text;
using Common.Resource;

namespace Vorn.Scenic;

/// <summary>Loads assets from the content beside the game. A result holds all assets of a name, which may be of several kinds.</summary>
public sealed class ScenicLocalAssetBundleLoader : ResourceLoaderBase
{
    public const string EXTENSION = ".pak";

    /// <summary>The name that an asset has as a bundle in one flat folder.</summary>
    public static StringBuilder FormatPath(string name)
    {
        var path = new StringBuilder(name).Replace("/", "__").Replace("\\", "__").Append(EXTENSION);
        return OperatingSystem.IsIOS() ? path.Replace("@", "%40") : path;
    }

    public override IResourceLoaderJob CreateJob(
        string[] names, ResourceLoadCallback? callback = null, object?[]? callbackArguments = null)
    {
        lock (SyncRoot)
            return DoCreateJob([.. names.Select(FindOrAdd)], callback, callbackArguments);
    }

    public override void JobCompleteCallback(IResourceLoaderJob job, List<IResourceAsset> assets, bool finished)
    {
        foreach (var asset in assets)
            asset.ReleaseJob(job);
        if (finished && job.Callback is { } callback)
        {
            var result = new Dictionary<string, object>();
            foreach (var asset in assets.Cast<BundleAsset>())
            {
                if (asset.Objects.Count > 0)
                    result[asset.Name] = asset.Objects;
            }

            callback(result, job.CallbackArguments);
        }

        base.JobCompleteCallback(job, assets, finished);
    }

    private IResourceAsset FindOrAdd(string name)
    {
        int hash = AssetNames.GetHash(name);
        if (!Assets.TryGetValue(hash, out var asset))
            Assets.Add(hash, asset = new BundleAsset(name));
        return asset;
    }
}
