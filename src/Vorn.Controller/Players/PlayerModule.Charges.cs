namespace Vorn.Controller;

public sealed partial class PlayerModule
{
    /// <summary>Only resources are paid with; whether there is enough was asked before.</summary>
    private void DebitCharges(PlayerChargesDebitNotification request)
    {
        foreach (var charge in request.ChargeDefinitions)
        {
            if (charge.FeeDefinition is ResourceDefinition resource)
                World.Resources.DecreaseStock(resource, charge.GetFeeAmount(request.Count, request.Share));
        }

        Finish(ProgressScoreWeight.Normal, request.Silent);
    }

    private void BookBailments(PlayerChargesBailmentNotification request)
    {
        ArgumentNullException.ThrowIfNull(request.LinkedItem, "linkedItem");
        foreach (var charge in request.ChargeDefinitions)
        {
            if (charge.Family == Family.ChargeBailment)
                CreateRecord(charge, charge.GetFeeAmount(1, request.Share), request.LinkedItem);
        }

        Finish(ProgressScoreWeight.Normal, request.Silent);
    }

    private void BookRefund(PlayerChargesRefundNotification request)
    {
        foreach (var charge in request.ChargeDefinitions)
            Book(charge.FeeDefinitionId, charge.GetFeeAmount(request.Count, request.Share));
        Finish(ProgressScoreWeight.Normal, request.Silent);
    }

    private void StoreTrustAccount(PlayerTrustAccountStoreNotification request)
    {
        ArgumentNullException.ThrowIfNull(request.ParentItem, "linkedItem");
        foreach (var invoice in request.Invoices)
            CreateRecord(invoice.ChargeDefinition, invoice.TotalFeeAmount, request.ParentItem).IsBailment = false;
        Finish(ProgressScoreWeight.Normal);
    }

    private void ClearTrustAccount(PlayerTrustAccountClearNotification request)
    {
        ArgumentNullException.ThrowIfNull(request.ParentItem, "linkedItem");
        foreach (var asset in World.Charges.GetTrustAccountAssets(request.ParentItem))
            PlayerProxy.Remove(asset);
        Finish(ProgressScoreWeight.Normal);
    }

    private void DebitTrustAccount(PlayerTrustAccountDebitNotification request)
    {
        ArgumentNullException.ThrowIfNull(request.ParentItem, "linkedItem");
        GiveBack(World.Charges.GetTrustAccountAssets(request.ParentItem));
        Finish(ProgressScoreWeight.Normal);
    }

    private ChargeItem CreateRecord(ChargeDefinition charge, long amount, RootItem source)
    {
        var record = PlayerProxy.Create<ChargeItem>(charge)!;
        record.ChargedAmount = amount;
        record.ChargedDefinitionId = charge.FeeDefinitionId;
        record.ChargeSourceItemId = source.Id;
        return record;
    }
}
