/*
 * Gathers all definitions that the start, an offer or a reward hands out, then holds every tile
 * object against that set. Further checks in the same pass depend on family or class: plants need
 * a free way back, workshops a product that can be shown, building sites an offer to build on. One
 * object can earn several faults.
 */
using Vorn.Model;

namespace ContentTool;

/// <summary>Whatever can stand on the land is sold, grown from something else or there from the start.</summary>
internal sealed class BuildingsCanBeHad : EditionRule
{
    public override IEnumerable<string> Faults(Content content)
    {
        // Rewards count as well as sales, so a thing that is only won or grown passes.
        var had = content.Start.SelectMany(entries => entries).Select(entry => entry.Definition)
            .Concat(content.Definitions.Offers.Entries.Select(offer => offer.OfferedDefinition))
            .Concat(content.Definitions.Rewards.Entries.Select(reward => reward.GainDefinition)).ToHashSet();
        foreach (var it in content.Definitions.TileObjects.Entries)
        {
            if (!had.Contains(it))
                yield return content.Fault(it, "is sold nowhere and stands nowhere");
            // Only the first construct offer is looked at: it must have neither charge nor
            // requirement. Having no such offer is a fault too.
            if (it.Family == Family.HarvestBuildingPlantDecay
                && it.GetOwningOffersByFamily(Family.OfferConstruct)
                    is not [{ OfferChargeDefinitions.Length: 0, Requirements.Length: 0 }, ..])
            {
                yield return content.Fault(it, "has no free way back to its patch, so it could be harvested for ever");
            }

            // One reward that isn't internal and gains something with an asset name is enough.
            if (it is HarvestBuildingDefinition building
                && !building.ProduceRewards.Any(reward => !reward.IsInternal && reward.GainDefinition?.Asset is { Length: > 0 }))
            {
                yield return content.Fault(it, "makes nothing that can be shown");
            }

            if (it.Family is Family.TileObjectBuildingSites or Family.TileObjectBuildingSiteStatic
                && it.GetOwningOffersByFamily(Family.OfferConstruct).IsEmpty)
            {
                yield return content.Fault(it, "stays a building site for ever");
            }
            // Screens know these three alone; any other would be invisible.
            if (it.Family == Family.IdleBuildingQuestBuildingDefault
                && it.Id is not (KnownIds.WizardTower or KnownIds.SwampCottage) && it.Asset != "birdcage01")
            {
                yield return content.Fault(it, "can't be a restored building");
            }
        }
    }
}
