/*
 * Plays the village in fixed steps of game time. Each round gathers what is wanted, harvests,
 * follows quests, gives out work, trades and grows, and only then lets the game wait. The steps
 * share the tally of wanted things, which starts afresh every round.
 */
using Common.Tree;
using Vorn.Model;

namespace ContentTool;

/// <summary>Plays as a busy and thrifty person does: harvests, follows the quests, trades, and lets the village grow.</summary>
internal sealed partial class SimulatedPlayer(SimulatedGame game)
{
    private static readonly TimeSpan Step = TimeSpan.FromSeconds(15);
    private readonly Dictionary<RootDefinition, long> wanted = [], ordered = [];
    private long saving;

    /// <summary>Things done since the last question.</summary>
    public int Deeds { get; private set; }

    private ItemManager World => game.World;

    private long Coins => game.Stock("coins");

    /// <param name="away">How long nobody will look after the village then.</param>
    public void Play(TimeSpan duration, TimeSpan away)
    {
        // Rounds are whole steps, so a duration of 20 s plays two of them and waits 30 s in all.
        for (var played = TimeSpan.Zero; played < duration; played += Step)
        {
            wanted.Clear();
            NoteOrders();
            saving = 0;
            Harvest();
            FollowQuests();
            KeepWorking(away);
            Trade();
            Grow();
            game.Wait(Step);
        }
    }

    /// <summary>
    /// The tuple is built from left to right, so the old count is read before it is set to 0.
    /// </summary>
    public int TakeDeeds() => (Deeds, Deeds = 0).Item1;

    private void Harvest()
    {
        // Goes over a copy, so a tap may change the collection without breaking the loop.
        foreach (var building in World.HarvestBuildings.ToList())
        {
            switch (building.ViewState)
            {
                case TileObjectViewState.WaitForHarvestFull:
                    Tap(building);
                    break;
                case TileObjectViewState.WaitForRepair:
                    // When the automatic repair offer is OK, the tap alone is enough. Otherwise
                    // the building's first repair offer has to be taken successfully before the
                    // tap.
                    if (game.Ask(World.Definitions.Offers[KnownIds.AutomaticRepair]!) is { State: OfferState.OK }
                        || building.Definition.GetOwningOffersByFamily(Family.OfferRepair) is [var repair, ..]
                            && game.Take(repair, building))
                    {
                        Tap(building);
                    }

                    break;
            }
        }
    }

    private void Tap(IBehaviourActor actor)
    {
        game.Fire(actor, new ApplyEvent());
        Deeds++;
    }

    /// <summary>
    /// Wants add up: 5 and then 3 make 8. Zero or less leaves no entry.
    /// </summary>
    private void Want(RootDefinition thing, long amount)
    {
        if (amount > 0)
            wanted[thing] = wanted.GetValueOrDefault(thing) + amount;
    }

    /// <summary>
    /// Negative when more is wanted than is there: a stock of 10 with 12 wanted gives -2.
    /// </summary>
    private long Spare(RootDefinition resource) => World.Resources.GetStock(resource.Id) - wanted.GetValueOrDefault(resource);
}
