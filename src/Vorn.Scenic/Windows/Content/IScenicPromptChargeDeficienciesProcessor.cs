namespace Vorn.Scenic;

/// <summary>Takes the charges that the player cannot pay.</summary>
public interface IScenicPromptChargeDeficienciesProcessor
{
    void SetChargeDeficiencies(IReadOnlyCollection<ChargeInvoice> deficiencies);
}
