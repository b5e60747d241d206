/*
 * Keeps a user's name and a tick; each setter stores the new value before Announce is called with
 * it.
 */
using System.ComponentModel;

namespace Vorn.Model;

public sealed class UserItem : RootItem
{
    [field: Property("P29"), DefaultValue("")]
    public string Username { get; set => Announce(Property.UserUsername, field = value); } = "";

    [field: Property("P138")]
    public long CurrentTick { get; set => Announce(Property.UserCurrentTick, field = value); }

    public new UserDefinition Definition => (UserDefinition)base.Definition!;
}
