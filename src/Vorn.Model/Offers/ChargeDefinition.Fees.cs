/*
 * Works out what an offer costs, without debiting anything. CheckBalance walks the offer's
 * charges, has GetFeeAmount price each one and merges those for the same thing into one invoice
 * beside the current stock. A price comes from the fixed amount or, when FeeFormula is set, from
 * FeeExpression, which feeds the charge's values to the expression parser.
 */
using System.Globalization;
using Common.Expression;
using Common.Logging;

namespace Vorn.Model;

public sealed partial class ChargeDefinition
{
    /// <summary>One invoice for each thing that the offer costs, in the order of its charges.</summary>
    public static List<ChargeInvoice> CheckBalance(OfferItem offerItem, ItemManager itemManager)
    {
        ArgumentNullException.ThrowIfNull(itemManager);
        if (offerItem.OfferCount == 0)
            throw new ArgumentException("Count cannot be 0");

        var invoices = new List<ChargeInvoice>(offerItem.Definition.OfferChargeDefinitions.Length);
        foreach (var charge in offerItem.Definition.OfferChargeDefinitions)
        {
            if (charge.FeeDefinition is not { } fee)
                throw new InvalidOperationException($"Given FeeDefinition of charge({charge.Id}) is invalid!");

            // Charges of 30 and 20 for the same thing become one invoice of 50. Against a stock of
            // 40 that shows a deficiency of 10, whereas two separate invoices would each look
            // affordable. The invoice keeps the first charge, so that one also decides IsPublic.
            var invoice = Find(invoices, fee);
            if (invoice is null)
                invoices.Add(invoice = new(charge, itemManager.GetDefinitionTotalStockAmount(fee, false)));
            invoice.TotalFeeAmount += charge.GetFeeAmount(offerItem.OfferCount, offerItem.OfferShare);
        }

        return invoices;
    }

    /// <summary>Rounded up; a formula that can't be evaluated costs nothing.</summary>
    public long GetFeeAmount(ushort count, float share)
    {
        // An amount of 5, a count of 3 and a share of 0.5 make 7.5, rounded up to 8. The clamp
        // covers the fixed amount only; a formula's result is just rounded up.
        double fee = FeeFormula.Length == 0
            ? Math.Clamp((double)MathF.Ceiling(FeeAmount * count * share), int.MinValue, int.MaxValue)
            : Math.Ceiling(new FeeExpression(this, count, share).Eval(FeeFormula));
        // NaN and infinity have no meaningful long value, so they must be caught before the cast.
        // The clamp already bounds infinity for fixed amounts, which leaves NaN there; a formula
        // can yield either.
        if (double.IsFinite(fee))
            return (long)fee;

        // Out of anybody's reach, and yet it can still be added up.
        Log.Error("Charge", "{0} has no finite fee for count {1} and share {2}.", this, count, share);
        return int.MaxValue;
    }

    // Without a closure: a shelf or a wish has many offers judged at once.
    private static ChargeInvoice? Find(List<ChargeInvoice> invoices, RootDefinition fee)
    {
        foreach (var invoice in invoices)
        {
            if (invoice.FeeDefinition == fee)
                return invoice;
        }

        return null;
    }

    private sealed class FeeExpression(ChargeDefinition charge, ushort count, float share) : RpnExpressionBase
    {
        public double Eval(string expressionText)
        {
            try
            {
                // The evaluator returns text. Text that is no number counts as 0, as do the three
                // kinds of exception caught below; other exceptions pass through to the caller.
                string result = Eval(MathParser.Instance, expressionText);
                return double.TryParse(result, CultureInfo.InvariantCulture, out double fee) ? fee : 0;
            }
            catch (Exception failure) when (failure is ExpressionException or ArgumentException or OverflowException)
            {
                return 0;
            }
        }

        /// <summary>
        /// Values reach the parser as text, and the invariant culture keeps a share of 0.5 from
        /// being written with a comma. An unknown name becomes 0 instead of failing.
        /// </summary>
        public override string GetIdentifier(string id) => id switch
        {
            "count" => count.ToString(CultureInfo.InvariantCulture),
            "share" => share.ToString(CultureInfo.InvariantCulture),
            "amount" => charge.FeeAmount.ToString(CultureInfo.InvariantCulture),
            _ => "0",
        };
    }
}
