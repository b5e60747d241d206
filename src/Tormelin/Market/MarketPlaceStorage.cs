/*
 * Turns the stalls into JSON text in one setting and back. Failures are logged and go no further:
 * after a failed Read the caller gets an empty list and can make new stalls, and after a failed
 * Write the stalls in memory stay as they are.
 */
using Common.Logging;
using Common.Serialization;

namespace Tormelin;

/// <summary>Keeps the stalls in a setting, which travels with the save.</summary>
public sealed class MarketPlaceStorage(SettingManager settings)
{
    private const string DefaultPreferences =
        """[{"it":[{"df":7886,"cn":1,"sh":1}],"idx":20,"dt":0,"lt":"offer_market_place_cream01"}]""";

    private readonly JsonHandler json = new();

#pragma warning disable CA1031 // new stalls are better than a game that does not start
    /// <returns>No stalls if the text cannot be read.</returns>
    public List<ViewMarketPlaceOfferHolder> Read()
    {
        try
        {
            // A setting that is missing or empty is no failure. It yields the default text with
            // its one stall.
            string text = settings.GetValue(Setting.MarketPlaceOffers) is string { Length: > 0 } stored ? stored : DefaultPreferences;
            var stalls = text.TrimStart().StartsWith('[') ? json.ToObject<List<ViewMarketPlaceOfferHolder>>(text) : null;
            // One missing stall, offer list or offer rejects the whole text, since the users of
            // the list go through the offers without checking. An empty list passes.
            return stalls != null && stalls.All(stall => stall?.OfferEntities?.All(entity => entity != null) == true)
                ? stalls
                : throw new FormatException("The text is no list of stalls.");
        }
        catch (Exception failure)
        {
            Log.Error("MarketPlace:GetOfferListFromPreferences", failure);
            return [];
        }
    }

    public void Write(List<ViewMarketPlaceOfferHolder> stalls)
    {
        try
        {
            settings.SetValue(Setting.MarketPlaceOffers, json.ToJson(stalls));
        }
        catch (Exception failure)
        {
            Log.Error("MarketPlace:SetOfferListToPreferences", failure);
        }
    }
#pragma warning restore CA1031
}
