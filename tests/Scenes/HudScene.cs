/*
 * Leaves all the work to WindowScene, which it gives Hud.
 */
namespace Tormelin.Scenes;

public sealed class HudScene() : WindowScene(Hud);
