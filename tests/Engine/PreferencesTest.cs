namespace Engine.Tests;

public sealed class PreferencesTest
{
    [Test]
    public void OutliveTheGameAndABrokenFile()
    {
        string file = Path.GetTempFileName();
        Preferences.Open(file);
        Preferences.Set("name", "Ж\n");
        Preferences.Set("count", 3);
        Preferences.Save();
        Preferences.Set("count", 4);
        Preferences.Open(file);
        Assert.That((Preferences.Get("name"), Preferences.Get("count", 0), Preferences.Get("name", 7), Preferences.Get("none")),
            Is.EqualTo(("Ж\n", 3, 7, "")));
        File.WriteAllText(file, "{");
        Preferences.Open(file);
        Assert.That(Preferences.Get("name"), Is.Empty);
        Assert.That(Preferences.Save());
        Preferences.Open(Path.Combine(file, "no folder"));
        Assert.That(Preferences.Save(), Is.False, "the game goes on");
        Preferences.Open(null);
        File.Delete(file);
    }
}
