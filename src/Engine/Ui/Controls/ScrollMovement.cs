/*
 * Lists the scroll axes; Vertical, being zero, is the default.
 */
namespace Engine;

public enum ScrollMovement
{
    Vertical,
    Horizontal,
    Both,
}
