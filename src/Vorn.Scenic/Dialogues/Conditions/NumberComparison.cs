/*
 * Names the ways in which Holds can compare two numbers.
 */
namespace Vorn.Scenic;

public enum NumberComparison
{
    Equal = 0,
    Unequal = 1,
    Greater = 2,
    Lesser = 3,
    GreaterEqual = 4,
    LesserEqual = 5,
}
