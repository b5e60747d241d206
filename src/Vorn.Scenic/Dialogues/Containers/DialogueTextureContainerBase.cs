using Common.Resource;

namespace Vorn.Scenic;

/// <summary>Shows one picture on the <see cref="UIAdvancedTexture"/> beside it. A picture that does not exist leaves a gap.</summary>
public abstract class DialogueTextureContainerBase : DialogueBase
{
    private IResourceLoaderJob? resourceLoadJob;

    protected UIAdvancedTexture? Target => Object.Get<UIAdvancedTexture>();

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        EndJobs();
        Target?.Clear();
    }

    public override void Unload()
    {
        EndJobs();
        Target?.Clear();
        base.Unload();
    }

    /// <summary>Loads and shows the picture, then reports. Symbols that all windows share are there at once.</summary>
    protected void LoadTexture(string alias)
    {
        if (Target is not { } target || alias.Length == 0)
        {
            Report();
        }
        else if (UiSkin.Find(alias[(alias.LastIndexOf('/') + 1)..]) is { } symbol)
        {
            target.Show(symbol);
            Report();
        }
        else
        {
            resourceLoadJob = Facade.ResourceManager.QueueExquisite<Texture>(alias, loaded =>
            {
                resourceLoadJob = null;
                Finish(loaded.GetValueOrDefault(alias));
            });
        }
    }

    protected void LoadThumbnail(TileObjectDefinition definition) => LoadJobs.Add(
        ScenicTileObjectRepresentationFactory.LoadThumbnails([definition], found => Finish(found.Values.FirstOrDefault()),
            Facade.ResourceManager));

    /// <summary>Shows the picture, if there is one, and reports.</summary>
    protected void Finish(Texture? texture)
    {
        if (texture != null)
            Target?.Show(texture);
        Report();
    }

    /// <summary>A picture that is still on its way would replace the next one.</summary>
    private void EndJobs()
    {
        resourceLoadJob?.Terminate(true);
        resourceLoadJob = null;
        LoadJobs.ForEach(job => job.Terminate());
        LoadJobs.Clear();
    }

    private void Report()
    {
        HandlePreloadComplete();
        HandleLoadComplete();
    }
}
