/*
 * Arranges the purchase of land as one priority tree that handles taps and notifications alike. A
 * tap on a land with an owned neighbour asks for an offer; when the created offer is announced,
 * its state picks the prompt, and the prompt's Apply event leads to the purchase.
 */
using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>A tap on a neighbouring land offers it, or tells what is lacking. One that is farther off can only be heard.</summary>
public sealed class DefaultPlayfieldBehaviour : PlayfieldBehaviourBase
{
    /// <summary>
    /// Builds a new tree at each read. The certificate prompt stands before the general deficiency
    /// prompt, because that one has no condition and would otherwise take its turn.
    /// </summary>
    public override Node Composite => new PrioritySelector(
        HasSelectedPlayfieldZoneAdjacentZonesDecorator(CreateSelectedPlayfieldZoneOfferAction()),
        RefuseSelectedPlayfieldZoneAction(),
        IsOfferCreatedOwnerDecorator(new PrioritySelector(
            IsCreatedOfferStateDecorator(OfferState.OK, OpenPurchasePromptAction("popup_prompt_purchase", "Icons/purchase_zone")),
            IsCreatedOfferStateDecorator(OfferState.NoChargeBalance, new PrioritySelector(
                CreatedOfferContainsDeficienciesDecorator(["land_certificate"],
                    OpenDeficiencyPromptAction("popup_prompt_deficiency_certificate", "Icons/deficiency_certificate")),
                OpenDeficiencyPromptAction("popup_prompt_deficiency", "Icons/deficiency_default"))),
            IsCreatedOfferStateDecorator(OfferState.NoOfferedRequirements,
                OpenOfferedDefinitionPromptAction("popup_prompt_requirement_zone", "Icons/deficiency_certificate")))),
        IsCustomEventOwnerDecorator(IsCustomEventNameDecorator(ViewEventAction.Apply, ExecutePurchasePlayfieldZoneOfferAction())),
        IsUserUpdateManagerEntryPlayfieldZoneDecorator(UpdatePlayfieldAction()));
}
