/*
 * Names the states in which a tile object can be shown; ViewState starts as Undefined, the default
 * value 0.
 */
namespace Vorn.Model;

public enum TileObjectViewState
{
    Undefined = 0,
    Constructing = 1,
    WaitForRepair = 2,
    Repairing = 3,
    Destructing = 4,
    Destructed = 5,
    WaitForHarvestHalf = 6,
    WaitForHarvestFull = 7,
    Idle = 8,
    Producing = 9,
    Edit = 10,
}
