namespace Vorn.Scenic;

/// <summary>Takes one line of a price.</summary>
public interface IScenicChargeInvoiceProcessor
{
    void SetChargeInvoice(ChargeInvoice? chargeInvoice);
}
