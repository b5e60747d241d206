/*
 * Goes clockwise in steps of 45 degrees; the numbers index picture sets.
 */
namespace Vorn.Scenic;

/// <summary>Where a figure looks.</summary>
public enum Direction
{
    North = 0,
    NorthEast = 1,
    East = 2,
    SouthEast = 3,
    South = 4,
    SouthWest = 5,
    West = 6,
    NorthWest = 7,
}
