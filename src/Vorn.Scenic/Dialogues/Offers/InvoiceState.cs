namespace Vorn.Scenic;

#pragma warning disable CA1707 // the blueprints' own words
/// <summary>How the player stands to one line of a price.</summary>
public enum InvoiceState
{
    /// <summary>He lacks something that nobody sells.</summary>
    NO_EXCHANGE = 0,

    /// <summary>He can buy what he lacks.</summary>
    EXCHANGE = 1,
    OK = 2,
}
