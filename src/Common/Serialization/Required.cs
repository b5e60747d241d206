/*
 * Lists the contracts a member can declare; an attribute that sets none holds Default.
 */
namespace Common.Serialization;

public enum Required
{
    Default = 0,
    AllowNull = 1,
    Always = 2,
}
