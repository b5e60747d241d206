using Common.Logging;
using static Vorn.Scenic.ProgressResult;

namespace Vorn.Scenic;

public sealed partial class ProgressManager
{
    /// <summary>The number of the last save on this computer; 0 if that is not known, or not the one to load.</summary>
    private long lastSaved;

    private bool hasGivenUp;

    /// <summary>The player has agreed to go on without the saves that can't be opened now.</summary>
    public bool SkipsBusySaves { get; set; }

    /// <summary>The player has agreed to begin anew although a store that does not answer may hold a castle.</summary>
    public bool SkipsUnreachableStores { get; set; }

    /// <summary>
    /// Loads the best save that can be loaded. If none can, it looks for a copy of the last days and then at the back end.
    /// Without any save the world stays empty, and that is no failure: a new game begins.
    /// </summary>
    /// <exception cref="ProgressBusyException">What may be the best save can't be opened now. Nothing has been changed.</exception>
    /// <exception cref="StoreUnreachableException">There is no save here, and maybe one elsewhere.</exception>
    public ProgressResult DeserializeLatest(ItemManager itemManager)
    {
        var result = new ProgressResult();
        if (!HasFetched)
            result.AddException(new InvalidOperationException("No progress fetched before loading!"), ErrorStatus.Failure);

        ProgressEntity[] saves = [.. progressList.Entries.Where(save => !save.IsEmpty)];
        var newest = saves.FirstOrDefault()?.Slot.WriteTime ?? DateTime.MinValue;
        if (!SkipsBusySaves && damagedSlots.Find(slot => slot.Damage is ProgressBusyException && slot.WriteTime >= newest) is { } busy)
            throw busy.Damage!;

        int loaded = Array.FindIndex(saves, save => TryLoad(save, itemManager, result));
        if (loaded >= 0)
        {
            // A damaged copy from before is no loss.
            AddDamages(result, slot => slot.WriteTime > saves[loaded].Slot.WriteTime);
            AddMissing(result, saves[loaded]);
            PassOver(saves[..loaded]);
            HasLoaded = true;
            return result;
        }

        AddDamages(result, _ => true);

        // A save of a newer version calls for an update, not for an older copy.
        bool isDamaged = saves.Length > 0 || damagedSlots.Count > 0;
        HasLoaded = result.Error is not InvalidVersionException
            && ((isDamaged && TryRestore(ProgressSource.Local, itemManager, result))
                || (!SkipsUnreachableStores && TryRestore(ProgressSource.Remote, itemManager, result)));
        if (HasLoaded)
            return result;

        if (isDamaged || result.Error is InvalidVersionException)
            result.IncreaseStatus(ErrorStatus.Failure);
        else if (hasFetchFailed && !SkipsUnreachableStores)
            throw new StoreUnreachableException(ProgressSource.Cloud);
        return result;
    }

    /// <summary>Lets a new game begin though there are saves. Their files are kept.</summary>
    public void GiveUp()
    {
        PassOver([.. progressList.Entries]);
        damagedSlots.Clear();
        hasGivenUp = true;
    }

    /// <summary>The newest copy of the last days, if the saves themselves have vanished without a reset.</summary>
    public ProgressMeta? FindCopyOfMissingSaves() => Count == 0 && damagedSlots.Count == 0 && !hasGivenUp
        ? GetStore(ProgressSource.Local).Run(store => store.Restore())?.Meta
        : null;

    /// <summary>Lets a new game begin though there are copies of a missing save. They are put aside.</summary>
    public void GiveUpCopies()
    {
        hasGivenUp = true;
        GetStore(ProgressSource.Local).Run(store => store.Reset());
    }

    /// <summary>Replaces the saves of one store by the one that another store offers.</summary>
    /// <param name="target">A store that answers at once.</param>
    /// <returns>False if it offers none.</returns>
    public bool Restore(ProgressSource source, ProgressSource target) =>
        Restore(source, target, progressList.Entries.FirstOrDefault()?.Meta);

    /// <param name="played">An earlier state of this castle has to come before copies that are further on.</param>
    private bool Restore(ProgressSource source, ProgressSource target, ProgressMeta? played)
    {
        if (GetStore(source).Run(store => store.Restore()) is not { } save)
            return false;
        if (save.Data is null || !save.IsValidHash())
            throw new InvalidDataException($"The {source} save is damaged.");
        if (save.Meta.VersionCode > config.VersionCode)
            throw new InvalidVersionException(save.Meta.VersionCode);

        GetStore(target).Run(store =>
        {
            // Nothing is removed before the new save is there.
            // The list lacks the second copies of this session, so the store is asked: one left over could win the next start.
            ProgressEntity[] replaced = [];
            store.Fetch(slots => replaced = [.. slots!.Where(slot => slot.HasData).Select(slot => new ProgressEntity(store, slot))]);
            var known = progressList.Entries;
            bool isSameCastle = played is not null && played.PrivateOwner == save.Meta.PrivateOwner;
            try
            {
                if (isSameCastle)
                    Write(store, save, Math.Max(save.Meta.Value, played!.Value), save.Meta.History.Replace(played.History));
                else
                    Write(store, save, save.Meta.Value, save.Meta.History);
            }
            catch
            {
                // What is there of it must not take the place of the castle that goes on, nor lie among its copies.
                ProgressEntity[] half = [.. progressList.Entries.Except(known)];
                progressList.Remove(half);
                store.Discard([.. half.ExceptBy(replaced.Select(save => save.Meta.Id), save => save.Meta.Id)]);
                throw;
            }

            // Also those of other stores, or the next save would take over the value of the old castle.
            progressList.Remove(known);
            store.Delete(replaced);
        });
        settingManager.EnqueueSave();
        return true;
    }

    private void Write(IProgressIO store, SignaturePacker.Package save, long value, ProgressHistory history)
    {
        var meta = progressList.CreateMetaOfOther(value, history);
        meta.SerializationType = save.Meta.SerializationType;
        store.Write(save.Data!, meta, save.Preferences, slot => progressList.SetLatest(
            new(store, slot ?? throw new IOException("The save was not stored.")), replacesFirst: false));
        if (save is not { ChangedData: { } changed, RemovedData: { } removed })
            return;

        var changedMeta = progressList.CreateMetaOfOther(value, history);
        changedMeta.ContentHash = meta.ContentHash;
        progressList.SetLatest(new(store, store.Adopt(changed, removed, changedMeta, save.Preferences)), replacesFirst: true);
    }

    private void AddDamages(ProgressResult result, Func<ProgressSlot, bool> counts)
    {
        foreach (var slot in damagedSlots.Where(counts))
            result.AddException(slot.Damage!, ErrorStatus.Warnings);
    }

    /// <summary>The last save may have been deleted, and files that were copied don't tell by their times which is the newest.</summary>
    private void AddMissing(ProgressResult result, ProgressEntity loaded)
    {
        if (loaded.Handler == GetIoHandler(ProgressSource.Local) && loaded.Meta.Id < lastSaved)
            result.AddException(new FileNotFoundException($"Save {lastSaved} can't be found. This is {loaded}."), ErrorStatus.Warnings);
    }

    private bool TryRestore(ProgressSource source, ItemManager itemManager, ProgressResult result)
    {
#pragma warning disable CA1031 // the result tells what went wrong
        try
        {
            // The backup doesn't take over the rank of what is lost: if the cloud has a later state, it will be offered.
            return Restore(source, ProgressSource.Local, played: null)
                && progressList.Entries is [var save, ..] && TryLoad(save, itemManager, result);
        }
        catch (Exception failure) when (failure is not StoreUnreachableException)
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
        catch (Exception failure) when (failure is not ProgressBusyException || SkipsBusySaves)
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
            ? new ProgressProtobufDeserializer()
            : new ProgressJsonDeserializer();
        var removed = ItemArchive.ReadIds(content.RemovedData, Password);
        int lost = 0;
        foreach (byte[] archive in new[] { content.ChangedData, content.Data }.OfType<byte[]>())
        {
            foreach (var (group, items) in ItemArchive.Unpack(archive, Password))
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
        BeginHistory(content.Meta.History);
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
