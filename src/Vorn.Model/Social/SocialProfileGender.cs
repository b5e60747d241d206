/*
 * Numbers the genders so that a value nobody set reads as Unknown.
 */
namespace Vorn.Model;

public enum SocialProfileGender
{
    Unknown = 0,
    Female = 1,
    Male = 2,
}
