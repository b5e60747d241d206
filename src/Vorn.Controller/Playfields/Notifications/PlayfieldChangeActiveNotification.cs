/*
 * Names the playfield that PlayfieldModule makes active; null is refused there.
 */
namespace Vorn.Controller;

public sealed class PlayfieldChangeActiveNotification : CustomControllerNotification<PlayfieldChangeActiveNotification>
{
    public required PlayfieldItem Item;
}
