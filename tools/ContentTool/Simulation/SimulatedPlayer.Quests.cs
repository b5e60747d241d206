using Vorn.Controller;
using Vorn.Model;

namespace ContentTool;

internal sealed partial class SimulatedPlayer
{
    private void FollowQuests()
    {
        foreach (var quest in World.Quests.Where(quest => quest.Definition.Family != Family.QuestAchievement).ToList())
        {
            switch (quest.ViewState)
            {
                case QuestViewState.Unaccepted or QuestViewState.Yield:
                    Tap(quest);
                    break;
                case QuestViewState.Running:
                    foreach (var task in quest.Definition.QuestObserveTasks.Where(task => !quest.RewardedTaskIds.Contains(task.Id)))
                        Pursue(task, quest);
                    break;
            }
        }
    }

    private void Pursue(TaskDefinition task, QuestItem quest)
    {
        if (task.Family == Family.TaskOffer)
        {
            Deliver(task, quest);
            return;
        }
        switch ((Property)task.ObservePropertyId)
        {
            case Property.None:
                Own(task);
                break;
            // What is being built already is worth waiting for.
            case Property.TileObjectConstructInitialTimeFinished or Property.TileObjectConstructTimeFinished
                when Find(task, TileObjectViewState.Constructing) is not null:
                break;
            case Property.TileObjectConstructStartRewarded or Property.TileObjectConstructInitialTimeFinished
                or Property.TileObjectConstructTimeFinished:
                Build(task.ObserveDefinitions.OfType<TileObjectDefinition>());
                break;
            case Property.TileObjectDestructTimeFinished:
                Clear(item => task.ObserveDefinitions.Contains(item.Definition));
                break;
            case Property.PlayfieldZoneUnlockRewarded:
                BuyLand(task.ObserveDefinitions);
                break;
            case Property.TileObjectConstructBoostedCount:
                Hurry(task, Family.OfferBoostConstruct, TileObjectViewState.Constructing);
                break;
            case Property.HarvestBuildingProduceBoostedCount:
                Hurry(task, Family.OfferBoostProduce, TileObjectViewState.Producing);
                break;
            case Property.ResourceStockTotalIncreasedAmount:
                foreach (var good in task.ObserveDefinitions)
                    Want(good, task.ObserveMinimumAmount);
                break;
        }
    }

    private void Deliver(TaskDefinition task, QuestItem quest)
    {
        foreach (var offer in task.GetOwningOffersByFamily(Family.OfferQuestTask))
        {
            if (game.Ask(offer) is { State: OfferState.OK } delivery)
            {
                game.Execute(
                    new QuestTaskOfferExecuteNotification { TaskDefinition = task, ParentQuestItem = quest, OfferItem = delivery });
                Deeds++;
                return;
            }
            else
            {
                foreach (var charge in offer.OfferChargeDefinitions)
                    Want(charge.FeeDefinition!, charge.FeeAmount);
            }
        }
    }

    /// <summary>Decorations are built; what only a screen can give is taken as given.</summary>
    private void Own(TaskDefinition task)
    {
        if (task.ObserveDefinitions.OfType<TileObjectDefinition>().ToList() is { Count: > 0 } things)
        {
            Build(things);
        }
        else if (task.ObserveDefinitions is [{ Id: KnownIds.MarketStallCounter }])
        {
            BuyCheapestStall();
        }
        else if (task.ObserveDefinitions is [ResourceDefinition or ArtifactDefinition, ..])
        {
            game.Book(task.ObserveDefinitions[0].Name);
            Deeds++;
        }
        else if (task.ObserveDefinitions.SelectMany(kind => waysTo[kind]).Select(way => game.Ask(way))
                .FirstOrDefault(offer => offer?.State == OfferState.OK) is { } bird
            && World.TileObjects.FirstOrDefault(item => bird.Definition.OfferOwnerDefinitions.Contains(item.Definition)) is { } aviary)
        {
            game.Execute(new PlayfieldTileObjectBookWidgetNotification { OfferItem = bird, Owner = aviary });
            Deeds++;
        }
    }

    private TileObjectItem? Find(TaskDefinition task, TileObjectViewState state) =>
        World.TileObjects.FirstOrDefault(item => item.ViewState == state && task.ObserveDefinitions.Contains(item.Definition));

    private void Hurry(TaskDefinition task, Family family, TileObjectViewState state)
    {
        if (Find(task, state) is not { } busy)
        {
            Build(task.ObserveDefinitions.OfType<TileObjectDefinition>());
            return;
        }
        if (busy.Definition.GetOwningOffersByFamily(family) is [var boost, ..] && game.Take(boost, busy))
        {
            game.Fire(busy, new BoostEvent());
            Deeds++;
        }
    }
}
