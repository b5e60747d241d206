/*
 * Asks for a name and shows a toast; the answer arrives in a callback, which shows a second toast
 * only for a name that is not null.
 */
using Engine;

namespace Tormelin.Scenes;

/// <summary>A question of the system over an empty scene.</summary>
public sealed class DialogsScene : TestScene
{
    protected override void Build()
    {
        Dialogs.Text(
            "Two islands",
            "The island on this computer and the one in the cloud are not the same. Type the name of the one that shall live on.",
            "Name of the island", "", "Keep it", "Not now", name =>
        {
            if (name != null)
                Dialogs.ShowToast($"{name} lives on.");
        });
        Dialogs.ShowToast("The game was saved.");
    }
}
