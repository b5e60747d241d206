/*
 * Shows the popup blueprint by handing its path to WindowScene.
 */
namespace Tormelin.Scenes;

public sealed class PopupScene() : WindowScene("Samples/popup");
