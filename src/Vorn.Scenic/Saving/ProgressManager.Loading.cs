using Common.Logging;
using static Vorn.Scenic.ProgressResult;

namespace Vorn.Scenic;

public sealed partial class ProgressManager
{
    /// <summary>What the stores hold but can't read.</summary>
    private readonly List<ProgressSlot> damagedSlots = [];

    /// <summary>Asks all stores for their saves.</summary>
    public void FetchContentsAsync(Action callback)
    {
        var job = new FetchJobState(stores.Sum(store => store.Store.Count), clock, () =>
        {
            hasFetched = true;
            callback();
        });
        foreach (var store in stores)
        {
            Fetch(store, saves =>
            {
                progressList.Append(saves);
                job.CountDown();
            });
        }

        job.CountDown();
    }

    /// <summary>Tells whether a store holds a save that is further on than the one being played, or else its first one.</summary>
    public void FetchCompareContentAsync(Action<bool, ProgressMeta?, ProgressSource> callback, ProgressSource source)
    {
        var store = GetStore(source);
        var fetched = new ProgressEntityList(config, clock);
        var job = new FetchJobState(store.Store.Count, clock, () =>
        {
            var best = fetched.Entries.FirstOrDefault()?.Meta;
            bool changed = best is not null && progressList.Entries is [var current, ..] && best.Value > current.Meta.Value;
            callback(changed, best, source);
        });
        Fetch(store, saves =>
        {
            fetched.Append(saves);
            job.CountDown();
        });
        job.CountDown();
    }

    /// <summary>
    /// Loads the best save that can be loaded. If none can, it looks for a copy of the last days and then at the back end.
    /// Without any save the world stays empty, and that is no failure: a new game begins.
    /// </summary>
    public ProgressResult DeserializeLatest(ItemManager itemManager)
    {
        var result = new ProgressResult();
        if (!HasFetched)
            result.AddException(new InvalidOperationException("No progress fetched before loading!"), ErrorStatus.Failure);

        ProgressEntity[] saves = [.. progressList.Entries.Where(save => !save.IsEmpty)];
        int loaded = Array.FindIndex(saves, save => TryLoad(save, itemManager, result));
        if (loaded >= 0)
        {
            // A damaged copy from before is no loss.
            AddDamages(result, slot => slot.WriteTime > saves[loaded].Slot.WriteTime);
            PassOver(saves[..loaded]);
            HasLoaded = true;
            return result;
        }

        AddDamages(result, _ => true);

        // A save of a newer version calls for an update, not for an older copy.
        bool isNewer = result.Exceptions.Any(failure => failure is InvalidVersionException);
        bool isDamaged = saves.Length > 0 || damagedSlots.Count > 0;
        HasLoaded = !isNewer
            && ((isDamaged && TryRestore(ProgressSource.Local, itemManager, result))
                || TryRestore(ProgressSource.Remote, itemManager, result));
        if (isDamaged && !HasLoaded)
            result.IncreaseStatus(ErrorStatus.Failure);
        return result;
    }

    /// <summary>Lets a new game begin though there are saves. Their files are kept.</summary>
    public void GiveUp()
    {
        PassOver([.. progressList.Entries]);
        damagedSlots.Clear();
    }

    /// <summary>Replaces the saves of one store by the one that another store offers.</summary>
    /// <returns>False if it offers none.</returns>
    public bool Restore(ProgressSource source, ProgressSource target)
    {
        if (GetStore(source).Run(store => store.Restore()) is not { } save)
            return false;
        if (save.Data is null || !save.IsValidHash())
            throw new InvalidDataException($"The {source} save is damaged.");

        GetStore(target).Run(store =>
        {
            // Nothing is removed before the new save is there.
            ProgressEntity[] replaced = [.. progressList.Entries.Where(entry => entry.Handler == store)];
            store.Backup(replaced, "before-restore");
            progressList.Remove(replaced);
            Write(store, save);
            store.Delete(replaced);
        });
        settingManager.EnqueueSave();
        return true;
    }

    private void Write(IProgressIO store, SignaturePacker.Package save)
    {
        var meta = progressList.CreateMeta(save.Meta.Value, null);
        meta.SerializationType = save.Meta.SerializationType;
        store.Write(save.Data!, meta, save.Preferences, slot => progressList.SetLatest(
            new(store, slot ?? throw new IOException("The save was not stored.")), replacesFirst: false));
        if (save is not { ChangedData: { } changed, RemovedData: { } removed })
            return;

        var changedMeta = progressList.CreateMeta(save.Meta.Value, null);
        changedMeta.ContentHash = meta.ContentHash;
        progressList.SetLatest(new(store, store.Adopt(changed, removed, changedMeta, save.Preferences)), replacesFirst: true);
    }

    private void Fetch(StoreQueue store, Action<IReadOnlyList<ProgressEntity>> answer)
    {
#pragma warning disable CA1031 // without the other stores the player still has what is on this computer
        try
        {
            store.Run(handler => handler.Fetch(slots =>
            {
                damagedSlots.AddRange(slots.Where(slot => slot.Damage is not null));
                answer([.. slots.Where(slot => slot.HasData).Select(slot => new ProgressEntity(handler, slot))]);
            }));
        }
        catch (Exception failure) when (store != GetStore(ProgressSource.Local))
        {
            Log.Error("Progress:Load", failure);
            answer([]);
        }
#pragma warning restore CA1031
    }

    private void AddDamages(ProgressResult result, Func<ProgressSlot, bool> counts)
    {
        foreach (var slot in damagedSlots.Where(counts))
            result.AddException(slot.Damage!, ErrorStatus.Warnings);
    }

    private bool TryRestore(ProgressSource source, ItemManager itemManager, ProgressResult result)
    {
#pragma warning disable CA1031 // the result tells what went wrong
        try
        {
            return Restore(source, ProgressSource.Local)
                && progressList.Entries is [var save, ..] && TryLoad(save, itemManager, result);
        }
        catch (Exception failure)
        {
            result.AddException(failure, ErrorStatus.Warnings);
            return false;
        }
#pragma warning restore CA1031
    }

    private bool TryLoad(ProgressEntity save, ItemManager itemManager, ProgressResult result)
    {
#pragma warning disable CA1031 // whatever is wrong with a save, the next one gets its chance
        try
        {
            Load(save, itemManager);
            return true;
        }
        catch (Exception failure)
        {
            itemManager.ResetGroups();
            result.AddException(failure, ErrorStatus.Warnings);
            return false;
        }
#pragma warning restore CA1031
    }

    private void Load(ProgressEntity save, ItemManager itemManager)
    {
        if (save.Meta.VersionCode > config.VersionCode)
            throw new InvalidVersionException(save.Meta.VersionCode);
        var content = stores.First(store => store.Store == save.Handler).Run(store => store.Read(save.Slot));
        if (content.Data is null || !content.IsValidHash())
            throw new InvalidHashException(save);

        itemManager.ResetGroups();
        IProgressDeserializer reader = content.Meta.SerializationType == ProgressSerializationType.ProtoBuf
            ? new ProgressProtobufSerializer()
            : new ProgressJsonDeserializer();
        var removed = ItemArchive.ReadIds(content.RemovedData);
        int lost = 0;
        foreach (byte[] archive in new[] { content.ChangedData, content.Data }.OfType<byte[]>())
        {
            foreach (var (group, items) in ItemArchive.Unpack(archive))
                lost += reader.Deserialize(itemManager, group, removed, items);
        }

        // The next save will be without them: a mistake in the content must show before it costs the player more.
        if (lost > 0)
            Log.Severe("Progress:Load", "{0} items of the save have no definition any more.", lost);

        // The validators read the groups' lists, which must be rebuilt first.
        foreach (var group in itemManager.Groups)
            group.SetDirty();
        if (ValidateProgressContent?.Invoke(itemManager) == false)
            throw new InvalidContentException(save);
        ApplyPreferences(content.Preferences);
    }

    // A save may come from elsewhere: it sets what belongs to the player, but nothing of this computer.
    private void ApplyPreferences(IReadOnlyList<ProgressPreferenceItem> preferences)
    {
        var global = settingManager.GetGlobalSettings();
        foreach (var preference in preferences.Where(preference => global.Contains((Setting)preference.Id)))
            settingManager.EnqueueValue((Setting)preference.Id, preference.Value);
    }

    private void PassOver(ProgressEntity[] saves)
    {
        progressList.Remove(saves);
        foreach (var save in saves.Where(save => save.Meta.VersionCode <= config.VersionCode))
            stores.First(store => store.Store == save.Handler).Run(store => store.Reject(save.Slot));
    }
}
