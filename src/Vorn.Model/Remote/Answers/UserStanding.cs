/*
 * How the back end rates the user in a SessionAsset; 0, the default, is Good.
 */
namespace Vorn.Model;

public enum UserStanding
{
    Banned = -2,
    Suspect = -1,
    Good = 0,
    Developer = 1,
}
