/*
 * Asks PlayfieldModule to set, extend, shorten or clear the focus list; Clear does not read Items.
 */
namespace Vorn.Controller;

public sealed class PlayfieldChangeFocusListNotification
    : CustomControllerNotification<PlayfieldChangeFocusListNotification>
{
    public ChangeMode Change;

    public RootItem[] Items = [];

    public enum ChangeMode
    {
        Set = 0,
        Add = 1,
        Remove = 2,
        Clear = 3,
    }
}
