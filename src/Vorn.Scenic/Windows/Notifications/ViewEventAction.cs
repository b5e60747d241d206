/*
 * Names the player's wish that ViewEventArguments carries from a window to its listeners; None,
 * being zero, is the default value.
 */
namespace Vorn.Scenic;

/// <summary>What the player wants by a click.</summary>
public enum ViewEventAction
{
    None = 0,
    Open = 1,
    Close = 2,
    Back = 3,
    SelectCategory = 4,
    SelectItem = 5,
    SelectOverview = 6,
    Apply = 7,
    Boost = 8,
    Cancel = 9,
    Edit = 10,
    Rotate = 11,
    Destruct = 12,
    Inventory = 13,
    TakeMeThere = 14,
    Continue = 15,
    Buy = 16,
}
