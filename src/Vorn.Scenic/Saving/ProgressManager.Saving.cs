using Common.Logging;
using Common.Utility;
using static Vorn.Model.ItemManager;

namespace Vorn.Scenic;

public sealed partial class ProgressManager
{
    private const string SerializeStage = "Serialize Json";

    /// <summary>Captures the whole world. The caller holds the player's lock and has committed.</summary>
    /// <param name="adopter">Made behind the same lock, it collects what changes from then on.</param>
    public SaveJobState CreateSaveJob(
        ProgressSource target,
        ItemManager itemManager,
        bool silent = false,
        ProgressAdopter? adopter = null,
        Action<ProgressResult>? callback = null)
    {
        Benchmark.Micro.MilestoneStage(SerializeStage);
        // The items go on changing while the save is packed and written, so they are put down in bytes at once.
        var serializer = new ProgressProtobufSerializer();
        return new()
        {
            StoreLists = itemManager.Groups
                .Where(group => group.Persistence is not (PersistenceType.NotPersistent or PersistenceType.Root))
                .Select(group => (group.Id, Items: group.GetStrictStoreList()))
                .Where(group => group.Items.Count > 0)
                .ToDictionary(group => group.Id, group => new List<byte[]> { serializer.Serialize([.. group.Items]) }),
            Target = target,
            Value = GetProgressValue(itemManager),
            History = NoteVisit(itemManager, target),
            Owner = GetOwner(),
            Silent = silent,
            Adopter = adopter,
            Callback = callback,
        };
    }

    /// <summary>Captures what has changed. The caller holds the player's lock.</summary>
    public AdoptJobState CreateAdoptJob(
        ProgressSource target, ProgressAdopter adopter, ItemManager itemManager, Action<ProgressResult>? callback = null)
    {
        Benchmark.Micro.MilestoneStage(SerializeStage);
        adopter.GetLists(out var changed, out uint[] removed);
        return new()
        {
            StoreLists = changed,
            RemovedList = removed,
            Adopter = adopter,
            Target = target,
            Value = GetProgressValue(itemManager),
            History = NoteVisit(itemManager, target),
            Owner = GetOwner(),
            Callback = callback,
        };
    }

    /// <summary>Writes the captured world on a pool thread. Called before the player's lock is released, to keep the order.</summary>
    /// <remarks>The job ends when the store answers, which may be later and on another thread, or fails after a time limit.</remarks>
    public void SaveContent(SaveJobState job) => GetStore(job.Target).Enqueue(store =>
    {
        var deadline = new StoreDeadline(clock, () => End(() => throw new TimeoutException($"The {job.Target} store did not answer.")));
        var result = Time("Save progress", job.Adopter, () =>
        {
            Benchmark.Micro.MilestoneStage("Save zip");
            byte[] data = ItemArchive.Pack(job.StoreLists, Password);
            var meta = progressList.CreateMeta(job.Value, job.Owner, job.History);
            store.Write(data, meta, CollectPreferenceList(), slot =>
            {
                if (deadline.TryEnd())
                    End(() => NoteWritten(slot ?? throw new IOException($"The {job.Target} store did not take the save."), meta));
            });
        });
        if (result.Status == ProgressResult.ErrorStatus.Failure && deadline.TryEnd())
            Finish(job.Callback, result);

        void End(Action outcome) => Finish(job.Callback, Try(job.Adopter, outcome));

        void NoteWritten(ProgressSlot slot, ProgressMeta meta)
        {
            progressList.SetLatest(new(store, slot), replacesFirst: false);
            job.Adopter?.BaseHash = meta.ContentHash;
            NoteSaved(job.Target, meta);
        }
    });

    /// <inheritdoc cref="SaveContent(SaveJobState)"/>
    public void AdoptContent(AdoptJobState job) => GetStore(job.Target).Enqueue(store =>
        Finish(job.Callback, Time("Adopt progress", job.Adopter, () => WriteChanges(job, store))));

    /// <summary>Finishes on this thread what waits for a store.</summary>
    /// <returns>False if something else took longer than the limit.</returns>
    public bool Flush(ProgressSource target, TimeSpan limit) => GetStore(target).Flush(limit);

    private static ProgressResult Time(string label, ProgressAdopter? adopter, Action write)
    {
        Benchmark.Micro.Start(label);
        var result = Try(adopter, write);
        Benchmark.Micro.Stop(label);
        return result;
    }

    private static ProgressResult Try(ProgressAdopter? adopter, Action write)
    {
        var result = new ProgressResult();
#pragma warning disable CA1031 // the result tells what went wrong; the next job must run all the same
        try
        {
            write();
        }
        catch (Exception failure)
        {
            adopter?.HasLostBase = true;
            result.AddException(failure, ProgressResult.ErrorStatus.Failure);
        }
#pragma warning restore CA1031
        return result;
    }

    private static void Finish(Action<ProgressResult>? callback, ProgressResult result)
    {
#pragma warning disable CA1031 // as above
        try
        {
            callback?.Invoke(result);
        }
        catch (Exception failure)
        {
            Log.Error("Progress:Save", failure);
        }
#pragma warning restore CA1031
    }

    private void WriteChanges(AdoptJobState job, IProgressIO store)
    {
        Benchmark.Micro.MilestoneStage("Save adopt zip");
        byte[] changed = ItemArchive.Pack(job.StoreLists, Password);
        byte[] removed = ItemArchive.Pack(new Dictionary<uint, List<byte[]>> { [0] = [ItemArchive.WriteIds(job.RemovedList)] }, Password);
        var meta = progressList.CreateMeta(job.Value, job.Owner, job.History);
        meta.ContentHash = job.Adopter.BaseHash
            ?? throw new InvalidOperationException("There is no full save to which the changes belong.");
        var slot = store.Adopt(changed, removed, meta, CollectPreferenceList());
        progressList.SetLatest(new(store, slot), replacesFirst: true);
        NoteSaved(job.Target, meta);
    }

    private string? GetOwner() => settingManager.GetValue(Setting.AccountId) as string;

    private void NoteSaved(ProgressSource target, ProgressMeta meta)
    {
        if (target == ProgressSource.Local)
        {
            // It is written when the game pauses or ends: after each autosave a frame would wait for the disk.
            settingManager.EnqueueValue(Setting.LastProgressSaved, meta.Id);
            return;
        }

        if (target == ProgressSource.Remote)
            settingManager.EnqueueValue(Setting.LastProgressSavedRemote, clock.GetUtcNow().UtcTicks);
        settingManager.EnqueueSave();
    }

    private List<ProgressPreferenceItem> CollectPreferenceList()
    {
        List<ProgressPreferenceItem> preferences = [];
        foreach (var setting in settingManager.GetGlobalSettings())
        {
            if (!settingManager.IsDefault(setting, out object? value))
                preferences.Add(new() { Id = (int)setting, Value = value });
        }

        return preferences;
    }
}
