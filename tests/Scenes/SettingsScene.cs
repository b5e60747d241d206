namespace Tormelin.Scenes;

public sealed class SettingsScene() : WindowScene("Samples/settings");
