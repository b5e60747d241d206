/*
 * Ties a widget to its tile object by storing the owner's id rather than a reference, so readers
 * must look the owner up.
 */
namespace Vorn.Model;

public sealed class WidgetItem : RootItem
{
    /// <summary>The tile object that carries it.</summary>
    [field: Property("P229")]
    public uint WidgetOwnerItemId { get; set => Announce(Property.WidgetWidgetOwnerItemId, field = value); }

    public new WidgetDefinition Definition => (WidgetDefinition)base.Definition!;
}
