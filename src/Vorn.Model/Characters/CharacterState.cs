/*
 * Decides whether CharacterProxy announces a figure: Unknown, the default, holds it back, while
 * NoRequirements does not.
 */
namespace Vorn.Model;

public enum CharacterState
{
    Unknown = 0,
    OK = 1,
    NoRequirements = 2,
}
