using Common.Utility;

namespace Vorn.Scenic;

/// <summary>
/// Carries out everything that is done with save games: finds, loads, writes, copies and removes them, in three stores.
/// It decides nothing about when; and it never takes the player's lock, which its callers hold while the world is captured.
/// </summary>
public sealed partial class ProgressManager
{
    internal const ProgressSerializationType TargetType = ProgressSerializationType.ProtoBuf;

    private readonly ProgressConfig config;
    private readonly SettingManager settingManager;
    private readonly StoreQueue[] stores;
    private readonly ProgressEntityList progressList;
    private readonly TimeProvider clock;
    private volatile bool hasFetched;

    public ProgressManager(
        ProgressConfig config,
        SettingManager settingManager,
        IProgressIO localHandler,
        IProgressIO? remoteHandler = null,
        IProgressIO? cloudHandler = null,
        TimeProvider? clock = null)
    {
        this.config = config;
        this.settingManager = settingManager;
        this.clock = clock ?? TimeProvider.System;
        lastSaved = (long)settingManager.GetValue(Setting.LastProgressSaved)!;
        progressList = new(config, this.clock, lastSaved);
        // A cloud without services holds nothing and takes nothing.
        stores = [new(localHandler), new(remoteHandler ?? new CloudProgressIO()), new(cloudHandler ?? new CloudProgressIO())];
        foreach (var store in stores)
            store.Store.Init(config);
    }

    /// <summary>Tells whether a world that was just loaded is sound.</summary>
    public event Func<ItemManager, bool>? ValidateProgressContent;

    /// <summary>Tells how far the player has come.</summary>
    public event Func<ItemManager, long>? CalculateProgressValue;

    /// <summary>Locks the archives of items within a save; the game sets none.</summary>
    public string Password { get; set; } = "";

    public int Count => progressList.Entries.Length;

    /// <summary>The saves of all stores are known.</summary>
    public bool HasFetched => hasFetched;

    public bool HasLoaded { get; private set; }

    public IProgressIO GetIoHandler(ProgressSource source) => GetStore(source).Store;

    /// <summary>The best save of a store, or the one being played if that is its own.</summary>
    public ProgressMeta? GetLatest(ProgressSource source) =>
        HasFetched ? progressList.Entries.FirstOrDefault(save => save.Handler == GetIoHandler(source))?.Meta : null;

    public bool HasOwnerConflict() => progressList.Entries
        .Select(save => save.Meta.PrivateOwner)
        .Where(owner => !string.IsNullOrEmpty(owner))
        .Distinct(StringComparer.OrdinalIgnoreCase)
        .Skip(1)
        .Any();

    /// <summary>
    /// Gives up the saves of a store in favour of the others: of the local ones those that belong to somebody else than the
    /// cloud's, and if there are two castles of one player, those that do not follow the cloud's.
    /// </summary>
    public void Filter(ProgressSource source)
    {
        var rejected = progressList.Entries.Where(save => save.Handler == GetIoHandler(source));
        if (source == ProgressSource.Local && GetLatest(ProgressSource.Cloud) is { } cloud)
        {
            bool areTwo = HasTwoCastles();
            rejected = rejected.Where(save =>
                save.Meta.PrivateOwner != cloud.PrivateOwner || (areTwo && !save.Meta.History.Follows(cloud.History)));
        }

        ProgressEntity[] saves = [.. rejected];
        if (source == ProgressSource.Local)
            lastSaved = 0; // what stays has a lower number, as the player wants it
        progressList.Remove(saves);
        GetStore(source).Run(store => store.Delete(saves));
    }

    /// <summary>Copies the saves to the day's place; the oldest copy is two weeks old.</summary>
    public void Backup(ProgressSource target)
    {
        var today = clock.GetUtcNow().UtcDateTime;
        int day = (int)today.DayOfWeek + (DateTimeHelper.GetInvariantWeekNumber(today) % 2 * 7);
        // Whichever store makes the copy, it reads the local saves, and waits for no network.
        GetStore(ProgressSource.Local).Run(_ => GetIoHandler(target).Backup(progressList.Entries, $"{day:00}"));
    }

    /// <summary>Removes all saves of a store, and what the settings know of the player.</summary>
    public void Reset(ProgressSource target)
    {
        var store = GetStore(target);
        if (target == ProgressSource.Remote)
            store.Enqueue(handler => handler.Reset()); // an upload to a silent host may be in its way for minutes
        else
            store.Run(handler => handler.Reset());
        progressList.Remove([.. progressList.Entries.Where(save => save.Handler == store.Store)]);
        settingManager.ResetGlobalSettings();
        // With the old account still on the disk, a game that is killed now would fetch its backup at the next start.
        settingManager.Save();
    }

    private StoreQueue GetStore(ProgressSource source) => stores[(int)source];

    private long GetProgressValue(ItemManager itemManager) => CalculateProgressValue?.Invoke(itemManager) ?? 0;
}
