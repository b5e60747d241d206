/*
 * Delivers events to Flurry, AdjustIo, the Google conversion and the back end, whichever of them
 * are configured. LogEvent is the hub: it adds the player's level, builds the name or key that
 * each destination expects, and sends to each inside its own Guard. StartSession opens the session
 * with a command of its own and then reports the device once per installation setting. Events and
 * device data for the back end both leave through Enqueue.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using Common.Logging;

namespace Tormelin;

/// <remarks>How events, the session and the device reach their destinations.</remarks>
public sealed partial class AnalyticEventsMediator
{
    /// <summary>
    /// Counted with user_level included. An event with more parameters skips Flurry, while the
    /// other destinations still get it.
    /// </summary>
    private const int MaxFlurryParameters = 10;

    /// <summary>The events that the attribution service may hear of.</summary>
    private static readonly string[] attributionKeys =
    [
        "Quest_Started_4452", "User_Tutorial01Finished", "User_Tutorial02Finished", "Social_Published",
        .. new[] { 2, 3, 4, 5, 6, 7, 8, 9, 10, 15, 20, 25, 30, 40 }.Select(level => $"User_LevelReached_{level:000}"),
        .. new[] { 6517, 8003, 8004, 8005, 8006, 8007, 8009, 8011 }.Select(offer => $"Offer_Executed_{offer}"),
    ];

    /// <summary>
    /// Tokens for keys outside attributionKeys are dropped here, so configuring a token is not
    /// enough to have its event sent.
    /// </summary>
    private readonly Dictionary<string, string> adjustIoMapping =
        adjustIoTokens.Where(token => attributionKeys.Contains(token.Key)).ToDictionary();

    private long Level => Model.RequireProxy<PlayerProxy>().GetLevel();

    /// <summary>Such as "Social:Published:Facebook:user_level_is_7": only numbers keep their key.</summary>
    public static string GetAnalyticsString(IEnumerable<string> categories, IEnumerable<KeyValuePair<string, string>> parameters) =>
        string.Join(
            ':', categories.Concat(parameters.Select(entry => Parse(entry.Value) is null ? entry.Value : $"{entry.Key}_is_{entry.Value}")));

    /// <summary>
    /// The invariant culture reads "1.5" the same on each computer. Null or text that is no number
    /// gives null.
    /// </summary>
    private static double? Parse(string? value) =>
        double.TryParse(value, NumberStyles.Any, CultureInfo.InvariantCulture, out double number) ? number : null;

    /// <summary>
    /// Runs the action at once on the caller's thread. Work done inside the lambda, such as
    /// building the event string, is covered too; what the caller computes beforehand is not.
    /// </summary>
    private static void Guard(string destination, Action send)
    {
#pragma warning disable CA1031 // one destination must not keep the event from the others
        try
        {
            send();
        }
        catch (Exception failure)
        {
            Log.Error("Analytics", $"Sending {destination} event failed: {{0}}", failure);
        }
#pragma warning restore CA1031
    }

    /// <summary>The home folder bears the player's name.</summary>
    private static string WithoutHome(string path)
    {
        // DoNotVerify returns the path without checking that the folder exists.
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile, Environment.SpecialFolderOption.DoNotVerify);
        // An empty home would make Replace throw, and a home of "/" would turn each separator into
        // "~"; both are ruled out by the length.
        return home.Length > 1 ? path.Replace(home, "~", StringComparison.OrdinalIgnoreCase) : path;
    }

    private long Stock(uint resource) => Facade.ItemManager.Resources.GetStock(resource);

    /// <summary>
    /// Passes a new dictionary, because the other overload writes into the one it gets.
    /// </summary>
    private void LogEvent(long level, params string[] categories) => LogEvent(level, [], categories);

    /// <summary>
    /// Changes the given dictionary by adding user_level, so a caller should pass one that it does
    /// not share. The level is a parameter because a level-up reports the level from its
    /// notification.
    /// </summary>
    private void LogEvent(long level, OrderedDictionary<string, string> parameters, params string[] categories)
    {
        ArgumentNullException.ThrowIfNull(parameters);
        parameters["user_level"] = Text(level);
        string name = string.Join('_', categories);
        if (flurry is { TrackEvents: true } && parameters.Count <= MaxFlurryParameters)
            Guard("Flurry", () => flurry.LogEvent(name, parameters));

        // "Quest_Started" with the id 4452 becomes "Quest_Started_4452"; an event without an id is
        // looked up by its bare name, such as "User_LevelReached_005".
        string key = parameters.TryGetValue("id", out string? id) ? $"{name}_{id}" : name;
        if (adjustIo is not null && adjustIoMapping.TryGetValue(key, out string? token))
            Guard("AdjustIo", () => adjustIo.TrackEvent(token));

        if (googleConversion is not null)
        {
            // A missing "value", or one that is not a number, is sent as 0.
            double value = Parse(parameters.GetValueOrDefault("value")) ?? 0;
            Guard("Google conversion", () => googleConversion.TrackEvent(GetAnalyticsString(categories, parameters), value));
        }

        // Needs both the switch and a registered command. The stocks are read as the event is
        // sent, so they show what the player holds at that moment.
        if (trackRemote && Controller.HasCommand(RemoteEnqueueRequestNotification.ID))
        {
            Guard("Custom", () => Enqueue(new AnalyticsEventData
            {
                Event = GetAnalyticsString(categories, parameters),
                Level = level,
                SoftCurrencyAmount = Stock(KnownIds.SoftCurrency),
                HardCurrencyAmount = Stock(KnownIds.HardCurrency),
                MaterialResourceAmount = Stock(KnownIds.MaterialResource),
            }));
        }
    }

    private void StartSession()
    {
        Controller.ExecuteCommand(new RemoteSessionRequestNotification
        {
            SessionData = new()
            {
                Level = Level,
                SoftCurrencyAmount = Stock(KnownIds.SoftCurrency),
                HardCurrencyAmount = Stock(KnownIds.HardCurrency),
                MaterialResourceAmount = Stock(KnownIds.MaterialResource),
                AdvertiserId = Facade.ApplicationContext.GetAdvertiserId(),
                ClientLocalTicks = clock.GetUtcNow().UtcTicks,
            },
        });
        // Any value other than the default means that an earlier session has been through here.
        if (!settingManager.IsDefault(Setting.DeviceTracked))
            return;

        SendDevice();
        // Written after SendDevice, so an exception there leaves the setting alone and the next
        // session tries again.
        settingManager.SetValue(Setting.DeviceTracked, true);
    }

    /// <summary>
    /// Also called when support is requested, where DeviceTracked is not looked at.
    /// </summary>
    private void SendDevice()
    {
        if (!trackDevice)
            return;

        // Memory is shifted from bytes to mebibytes: 8589934592 >> 20 is 8192.
        Enqueue(new AnalyticsDeviceData
        {
            Model = Application.DeviceModel,
            OperatingSystem = RuntimeInformation.OSDescription,
            Memory = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
            CpuCount = Environment.ProcessorCount,
            CpuType = $"{RuntimeInformation.OSArchitecture}",
            Graphics = Application.GraphicsName,
            Extras = new()
            {
                ["datadir"] = WithoutHome(Facade.ApplicationContext.GetPersistentDataPath()),
                ["res"] = $"{Screen.Width}x{Screen.Height}",
            },
        });
    }

    private void Enqueue(IRequestData record) => Controller.ExecuteCommand(new RemoteEnqueueRequestNotification { RequestData = record });
}
