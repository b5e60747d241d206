/*
 * Names two states with fixed numbers; Default is 0, so an unset field holds it.
 */
namespace Vorn.Model;

public enum TileObjectActionState
{
    Default = 0,
    Editing = 1,
}
