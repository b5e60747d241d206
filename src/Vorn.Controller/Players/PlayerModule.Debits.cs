using Common.Logging;

namespace Vorn.Controller;

public sealed partial class PlayerModule
{
    private void Debit(PlayerDebitSingleNotification request)
    {
        bool isSettled = Debit(request.ItemId, request.Amount);
        if (!request.Silent)
            PlayerProxy.Commit();
        request.Callback?.Invoke(isSettled);
        PushScore(ProgressScoreWeight.Normal);
    }

    private void Debit(PlayerDebitListNotification request)
    {
        foreach (uint itemId in request.ItemIds)
            Debit(itemId, request.Amount);
        Finish(ProgressScoreWeight.Normal, request.Silent);
    }

    /// <summary>False if something that belongs to the item could not be settled.</summary>
    private bool Debit(uint itemId, long amount)
    {
        var item = World.Roots[itemId] ?? throw new ArgumentException($"There is no item({itemId}) to debit.");
        if (amount < 0)
            throw new ArgumentException("TotalAmount has to be 0 or greater");
        if (RemoveFromPlayfield(item))
            return true;

        if (item is ResourceItem resource)
            World.Resources.DecreaseStock(resource.Definition, amount);
        else if (item is RewardItem or ChargeItem)
            PlayerProxy.Remove(item); // a settled record is worth no place in the archive
        else
            RemoveFromGame(item);
        return DebitLoans(item) && DebitBailments(item);
    }

    // Stores keep the ids of what they hold: an archived item would be found there again after the next start.
    private void RemoveFromGame(RootItem item)
    {
        foreach (var repository in World.Repositories)
        {
            repository.PersistentStock.Remove(item);
            repository.FloatingStock.Remove(item);
        }

        if (item is QuestItem quest && Mvc.Controller.HasCommand(BehaviourUnregisterQuestNotification.ID))
            Execute(new BehaviourUnregisterQuestNotification { QuestItem = quest });

        // An item that was still under construction takes along what was paid for it.
        foreach (var payment in World.Charges.GetTrustAccountAssets(item))
            PlayerProxy.Remove(payment);
        PlayerProxy.RemoveOrArchive(item);
    }

    /// <summary>
    /// An object that still stands somewhere, because it has expired or was lent, must leave the tiles, its rules and its
    /// widgets behind. The playfield sees to that and comes back here.
    /// </summary>
    private bool RemoveFromPlayfield(RootItem item)
    {
        if (item is not TileObjectItem tileObject
            || !World.Playfields.GetSnapshot().Any(playfield => playfield.PersistentStock.Contains(item))
            || !Mvc.Controller.HasCommand(PlayfieldTileObjectRemoveNotification.ID))
        {
            return false;
        }

        Execute(new PlayfieldTileObjectRemoveNotification { TileObjectItem = tileObject });
        return true;
    }

    private bool DebitLoans(RootItem item)
    {
        bool isSettled = true;
        foreach (var record in item.GetLoanRewards().Where(TryRemove))
        {
            if (record.RewardType != RewardDefinition.RewardType.Loan)
                continue;

            if (World.Roots.Exists(record.GainedItemId))
            {
                Debit(record.GainedItemId, record.GainedAmount);
                continue;
            }

            Log.Error(
                "ItemManager",
                "Failed debit loan({0}) of non-existing itemid({1}) from parent({2})",
                record,
                record.GainedItemId,
                item);
            isSettled = false;
        }

        return isSettled;
    }

    private bool DebitBailments(RootItem item) => GiveBack(World.Charges.GetBailments(item));

    private bool GiveBack(IEnumerable<ChargeItem> charges)
    {
        bool isSettled = true;
        foreach (var charge in charges.Where(TryRemove))
        {
            if (World.Definitions.Roots[charge.ChargedDefinitionId] is null)
                isSettled = false;
            else
                BookItems(charge.ChargedDefinitionId, charge.ChargedAmount);
        }

        return isSettled;
    }

    /// <summary>Lists show the last commit: a record that was settled since then is still in them.</summary>
    private bool TryRemove(RootItem record)
    {
        if (!World.Roots.Exists(record.Id))
            return false;

        PlayerProxy.Remove(record);
        return true;
    }
}
