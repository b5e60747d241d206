namespace Vorn.Controller;

/// <summary>Notes the deposits among the charges; they come back when the item is debited.</summary>
public sealed class PlayerChargesBailmentNotification : CustomControllerNotification<PlayerChargesBailmentNotification>
{
    public required IReadOnlyCollection<ChargeDefinition> ChargeDefinitions;

    public required RootItem LinkedItem;

    public float Share = 1;

    /// <summary>The sender commits.</summary>
    public bool Silent;
}
