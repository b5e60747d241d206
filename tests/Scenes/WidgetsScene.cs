namespace Tormelin.Scenes;

public sealed class WidgetsScene() : WindowScene("Samples/widgets");
