/*
 * Builds the card's lines from two templates, one for rewards and one for prices. SetOfferItem has
 * to come before Load, because Setup reads the offer and returns at once without one. Load hides
 * the templates, keeps their parents and runs Setup. Refresh runs Setup again, which throws the
 * old lines away and has AddLine make new ones from the offer's present state.
 */
namespace Tormelin;

/// <summary>The card of an offer with all that it gives and costs, line by line, and "loan_amount" and "loan_icon".</summary>
public sealed class DialogueAdvancedOfferItemContainer : DialogueShopOfferContent
{
    /// <summary>Templates within the card, which may be absent. Their copies take their place.</summary>
    public DialogueContainerReward? RewardItemBlueprint;

    public DialogueChargeInvoiceContainer? ChargeInvoiceBlueprint;

    private readonly List<DialogueBase> lines = [];
    private SceneObject? rewardParent, chargeParent;

    public void SetOfferItem(OfferItem offerItem, IEnumerable<RewardDefinition> loans)
    {
        OfferItem = offerItem;
        if (!loans.Any())
            return;

        // The first loan that gives a resource counts. If there are loans but none gives a
        // resource, the amount is 0 and the icon is empty.
        var loan = loans.FirstOrDefault(loan => loan.GainDefinition is ResourceDefinition);
        I18nPlaceholders["loan_amount"] = loan?.GainAmount ?? 0;
        I18nPlaceholders["loan_icon"] = loan == null ? "" : ScenicUIHelper.GetIconString(loan.GainDefinition!.Asset);
    }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        rewardParent ??= RewardItemBlueprint?.Object.Parent;
        chargeParent ??= ChargeInvoiceBlueprint?.Object.Parent;
        RewardItemBlueprint?.Object.SetActive(false);
        ChargeInvoiceBlueprint?.Object.SetActive(false);
        Setup();
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    public override void Refresh()
    {
        Setup();
        base.Refresh();
    }

    private void Setup()
    {
        if (OfferItem is not { } offer)
            return;

        // Setup runs again at each refresh, so the lines of the last run go first; otherwise every
        // refresh would add a second set.
        foreach (var line in lines)
        {
            line.Unload();
            line.Object.SetActive(false);
            line.Object.Destroy();
        }

        lines.Clear();
        // This comes before the new lines are made, so that their own icons are not given the
        // offer's definition here.
        foreach (var icon in Object.GetAllBelow<DialogueDefinitionIconContainer>(inactive: true))
        {
            icon.SetDefinition(offer.Definition);
            icon.Load(Facade);
        }

        // The offered thing takes the first line with its total amount; the rewards follow by
        // SortIndex, scaled by the offer's count and share.
        if (offer.Definition.OfferedDefinition is { } offered)
            AddLine(RewardItemBlueprint, rewardParent, line => line.SetReward(offered, offer.GetTotalAmount()));
        foreach (var reward in offer.Definition.OfferExecutedRewards.GetPublic(Facade.ItemManager).OrderBy(reward => reward.SortIndex))
            AddLine(RewardItemBlueprint, rewardParent, line => line.SetReward(reward, offer.OfferCount, offer.OfferShare));
        foreach (var invoice in offer.Invoices.Where(invoice => invoice.IsPublic))
        {
            AddLine(ChargeInvoiceBlueprint, chargeParent, line =>
            {
                line.SetChargeInvoice(invoice);
                line.SetCustomOfferItems([offer]);
            });
        }

        AddOfferPlaceholders(offer);
        I18nPlaceholders["amount_gain"] = offer.GetTotalAmount();
        I18nPlaceholders["amount"] = DialogueOfferItemContainer.GetUnknownPrice(this);
        SetButtonParameters(offer);
    }

    private void AddLine<T>(T? template, SceneObject? parent, Action<T> fill)
        where T : DialogueBase
    {
        // A card without this template simply goes without such lines.
        if (template == null || parent == null)
            return;

        var line = ScenicUIHelper.CreateChild(parent, template.Object).Get<T>()!;
        // The line gets its data before it is loaded, and joins the list so that the next Setup
        // can remove it.
        fill(line);
        lines.Add(line);
        line.Load(Facade);
    }
}
