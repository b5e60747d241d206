namespace Common.Serialization.Core;

/// <summary>
/// Access to one member: by reflection until it proves busy, compiled from then on. Compiling costs as much as some two
/// thousand uses by reflection; done for every member, it would lengthen each start of the game.
/// </summary>
internal sealed class BusyMember<TAccess>(TAccess reflected, Func<TAccess> compile)
    where TAccess : Delegate
{
    private const int QuietUses = 500;

    private TAccess access = reflected;
    private int uses;

    // Two threads may both compile; the results are alike.
    public TAccess Access
    {
        get
        {
            if (uses <= QuietUses && ++uses > QuietUses)
                access = compile();
            return access;
        }
    }
}

internal static class BusyMember
{
    public static object? Get(this BusyMember<GenericGetter> member, object target) => member.Access(target);

    public static object Set(this BusyMember<GenericSetter> member, object target, object? value) =>
        member.Access(target, value);
}
