namespace Vorn.Controller;

public sealed class PlayerChargesRefundNotification : CustomControllerNotification<PlayerChargesRefundNotification>
{
    public required IReadOnlyCollection<ChargeDefinition> ChargeDefinitions;

    public ushort Count = 1;

    public float Share = 1;

    /// <summary>The sender commits.</summary>
    public bool Silent;
}
