namespace Tormelin.Scenes;

public sealed class HudScene() : WindowScene("Samples/hud");
