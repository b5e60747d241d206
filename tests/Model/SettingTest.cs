/*
 * Checks that settings survive a restart, reset to their defaults and can be set from other
 * threads. SettingManager writes values as text into Store, a dictionary in memory, under a key
 * ending in the setting's number. A second manager over the same store plays the next start of the
 * game, so it sees only what was really stored.
 */
namespace Vorn.Model.Tests;

public sealed class SettingTest
{
    private readonly Store store = new();

    [Test]
    public void ValuesOutliveTheGameInAnyLanguage()
    {
        var settings = new SettingManager(store);
        settings.SetValue(Setting.AudioMusicVolume, 0.5f);
        settings.SetValue(Setting.LastProgressSavedRemote, long.MaxValue);
        settings.SetValue(Setting.GoogleCloudLoggedIn, true);
        // The text needs the point in every language; a comma from the current culture could not
        // be read back under another one.
        Assert.That(store.Values["_settings_101"], Is.EqualTo("0.5"));

        var next = new SettingManager(store);
        Assert.That(next.GetValue(Setting.AudioMusicVolume), Is.EqualTo(0.5f));
        Assert.That(next.GetValue(Setting.LastProgressSavedRemote), Is.EqualTo(long.MaxValue));
        Assert.That(next.GetValue(Setting.GoogleCloudLoggedIn), Is.False, "only for the session");
        next.SetValue(Setting.AudioMusicVolume, null);
        Assert.That(next.IsDefault(Setting.AudioMusicVolume));
    }

    [Test]
    public void AllButThoseOfASessionOrASaveAreKept()
    {
        var (own, all) = (new Store(), Enum.GetValues<Setting>());
        var settings = new SettingManager(own);
        // Each setting gets a value other than its default: switches are flipped, the rest get
        // fixed values. A new setting whose default is 0.5, 5 or "kept" would look lost below.
        foreach (var setting in all)
            settings.SetValue(setting, settings.GetValue(setting) switch { bool isOn => !isOn, float => 0.5f, long => 5L, _ => "kept" });
        var lost = all.Where(new SettingManager(own).IsDefault);
        Assert.That(lost, Is.EqualTo([Setting.ProgressHistory, Setting.GoogleCloudLoggedIn, Setting.AppleCloudLoggedIn]));
    }

    [TestCase("3", true)]
    [TestCase("ON", true)]
    [TestCase("0", false)]
    [TestCase("off", false)]
    [TestCase("rubbish", true, TestName = "What is no switch reads as the default")]
    public void SwitchesAreReadAsPeopleWriteThem(string stored, bool expected)
    {
        // Any number but 0 means on, and case does not matter. The rubbish case expects true
        // because that is this switch's default.
        store.Values["_settings_500"] = stored;
        Assert.That(new SettingManager(store).GetValue(Setting.AnimationToggle), Is.EqualTo(expected));
    }

    [Test]
    public void OtherThreadsQueueTheirValues()
    {
        var settings = new SettingManager(store);
        List<Setting> changed = [];
        settings.AfterUpdate += (setting, _) => changed.Add(setting);
        // Wait makes sure all three calls have ended, so the empty value below shows that queued
        // values are not applied by themselves.
        Task.Run(() =>
        {
            settings.EnqueueValue(Setting.ContactId, "a");
            settings.EnqueueValue(Setting.ContactId, "b");
            settings.EnqueueSave();
        }).Wait();
        Assert.That(settings.GetValue(Setting.ContactId), Is.Empty);
        // The first flush applies the queue in order, so "b" wins, and saves once. The second
        // finds nothing and returns false.
        Assert.That((settings.FlushQueue(), settings.FlushQueue()), Is.EqualTo((true, false)));
        Assert.That((settings.GetValue(Setting.ContactId), store.Saves), Is.EqualTo(("b", 1)));
        settings.ResetGlobalSettings();
        Assert.That(settings.GetValue(Setting.ContactId), Is.Empty);
        Assert.That(changed[0], Is.EqualTo(Setting.ContactId));
    }

    private sealed class Store : ISettingIO
    {
        public Dictionary<string, string> Values { get; } = [];

        public int Saves { get; private set; }

        public bool SetSetting(string key, string value)
        {
            Values[key] = value;
            return true;
        }

        /// <summary>
        /// A key that was never written gives an empty text, not null or an exception.
        /// </summary>
        public string GetSetting(string key) => Values.GetValueOrDefault(key, "");

        public bool Save() => ++Saves > 0;

        public void ClearAll() => Values.Clear();
    }
}
