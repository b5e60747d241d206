/*
 * Supplies the nodes from which a subclass composes its purchase tree: tests for taps and owned
 * notifications, and actions that send commands, open prompts or refresh the lands. A purchase
 * runs in three steps: a tap creates the offer, the offer's notification opens a prompt, and the
 * prompt's answer is checked and paid. The mediator ties the steps together, since it is sent
 * along as owner and compared when a notification arrives.
 */
using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>The nodes for buying land. They keep nothing: the offer travels with the notifications.</summary>
public abstract class PlayfieldBehaviourBase
{
    /// <summary>
    /// Must be set before the first tick; the nodes read it when they run, not when they are built.
    /// </summary>
    public ScenicPlayfieldMainMediator Mediator { get; set; } = null!;

    public abstract Node Composite { get; }

    protected Node HasSelectedPlayfieldZoneAdjacentZonesDecorator(Node child) =>
        Is<PlayfieldZoneSelectedEvent>(selected => Mediator.Zones.GetAdjacentPlayfieldZones(selected.PlayfieldZoneDefinition).Any(), child);

    /// <summary>
    /// Casts without a test, so it must stand beneath a node that lets only
    /// PlayfieldZoneSelectedEvent through.
    /// </summary>
    protected Node CreateSelectedPlayfieldZoneOfferAction() => new TreeAction(context =>
    {
        var zone = ((PlayfieldZoneSelectedEvent)context).PlayfieldZoneDefinition;
        // Takes the first offer that sells this land and may be owned by the active playfield;
        // without a match no command is sent.
        var offer = Mediator.Facade.DefinitionManager.Offers.Entries.FirstOrDefault(offer =>
            zone.Equals(offer.OfferedDefinition) && offer.OfferOwnerDefinitions.Contains(Mediator.ActivePlayfieldItem!.Definition));
        if (offer != null)
            Mediator.Controller.ExecuteCommand(new OfferCreateSingleNotification { Definition = offer, Owner = Mediator });
    });

    /// <summary>
    /// Takes every PlayfieldZoneSelectedEvent, so it must stand after the branch that makes the
    /// offer.
    /// </summary>
    protected Node RefuseSelectedPlayfieldZoneAction() =>
        Is<PlayfieldZoneSelectedEvent>(_ => true, new TreeAction(_ => Mediator.Facade.AudioManager.Play("ui_error")));

    protected Node IsOfferCreatedOwnerDecorator(Node child) =>
        Notifies<OfferCreatedNotification>(created => created.Owner == Mediator, child);

    protected Node IsCustomEventOwnerDecorator(Node child) =>
        Notifies<ScenicDefaultCustomEventNotification>(custom => custom.Owner == Mediator, child);

    protected Node OpenPurchasePromptAction(string asset, string icon) =>
        OpenAction(offer => new ScenicPromptOfferItemViewComponent(Mediator.Facade, asset, offer, icon));

    /// <summary>Its text may name the "coins" of the whole price, also where they don't lack.</summary>
    protected Node OpenDeficiencyPromptAction(string asset, string icon) => OpenAction(offer =>
    {
        var prompt = new ScenicPromptChargeDeficienciesViewComponent(Mediator.Facade, asset, icon, offer);
        prompt.SetI18nPlaceholders(new()
        {
            ["coins"] = offer.Invoices.FirstOrDefault(invoice => invoice.FeeDefinition.Id == KnownIds.SoftCurrency)?.TotalFeeAmount,
        });
        return prompt;
    });

    protected Node OpenOfferedDefinitionPromptAction(string asset, string icon) =>
        OpenAction(offer => new ScenicPromptDefinitionViewComponent(Mediator.Facade, asset, icon, offer.Definition.OfferedDefinition!));

    /// <summary>
    /// The first parameter must be the OfferItem, which OpenAction hands over when it opens the
    /// prompt.
    /// </summary>
    protected Node ExecutePurchasePlayfieldZoneOfferAction() => Handles<ScenicDefaultCustomEventNotification>(answer =>
    {
        // The purse may have changed while the prompt was open.
        var offer = (OfferItem)answer.ObjectParameters[0]!;
        // Must come before the check below, which reads the state that this command leaves in the
        // same offer.
        Mediator.Controller.ExecuteCommand(new OfferUpdateSingleNotification { OfferItem = offer });
        if (offer.State != OfferState.OK || IsOwned(offer.Definition.OfferedDefinition))
            return;
        Mediator.Controller.ExecuteCommand(
            new PlayfieldZoneOfferNotification { OfferItem = offer, PlayfieldItem = Mediator.ActivePlayfieldItem });
    });

    /// <summary>
    /// Recomputes which lands are for sale and which border on the player's; until then a land just
    /// bought still counts as for sale.
    /// </summary>
    protected Node UpdatePlayfieldAction() => new TreeAction(_ => Mediator.Zones.UpdatePlayfield());

    /// <summary>A double click may bring up two prompts; nobody pays twice for one land.</summary>
    private bool IsOwned(RootDefinition? land) =>
        PlayfieldZoneDefinition.GetOwningZonesDefinitions(Mediator.Facade.ItemManager).Contains(land);

    /// <summary>The land is lit as long as the prompt is open; one that leads to the shop sends no answer to the tree.</summary>
    private Decorator OpenAction(Func<OfferItem, ScenicPromptViewComponentBase> create) => Handles<OfferCreatedNotification>(created =>
    {
        // Uses the first offer only, and what it offers must be a land. The prompt is created
        // before the light goes on, so a failure there leaves no land lit.
        var offer = created.OfferItems[0];
        var (zone, prompt) = ((PlayfieldZoneDefinition)offer.Definition.OfferedDefinition!, create(offer));
        Mediator.Zones.HighlightPlayfieldZones([zone], true);
        prompt.OnEvent += (_, _) => Mediator.Zones.HighlightPlayfieldZones([zone], false);
        Mediator.View.SendNotification(new ScenicOpenPromptNotification(prompt, Mediator, [offer]));
    });
}
