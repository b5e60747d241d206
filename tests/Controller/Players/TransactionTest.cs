/*
 * Checks how queued transactions turn into items, and how those items later leave the place they
 * were put in. Handle appends each pair of id and JSON to the player's TransactionManager under
 * one group, then sends a single notification that works off the group. The tests read stocks, the
 * transaction history and the logged errors to see which entries were booked.
 */
namespace Vorn.Controller.Tests;

public class TransactionTest
{
    private const uint Coins = 1, Farm = 10, Land = 17;

    private readonly TestGame game = new(
        (3, """[{"i":1}]"""),
        (5, """[{"i":10},{"i":11,"LoansIds":[20]}]"""),
        (8, """[{"i":20,"GainDefinitionId":11}]"""),
        (6, """[{"i":6}]"""),
        (17, """[{"i":17}]"""),
        (50, """[{"i":50}]"""));

    /// <summary>
    /// Each pass hands in 10 coins under id 7 and 10 under id 0. The first books both, which makes
    /// 20; the second skips 7 as already booked and adds the 10 of id 0, which makes 30.
    /// </summary>
    [Test]
    public void IsBookedOncePerWorldUnlessItHasNoId()
    {
        const string TenCoins = """[{"td":1,"ta":10,"ti":0}]""";
        Handle((7, TenCoins), (0, TenCoins));
        Assert.That(game.Stock(Coins), Is.EqualTo(20));
        Assert.That(game.Scores, Is.EqualTo([ProgressScoreWeight.High]));

        Handle((7, TenCoins), (0, TenCoins));
        Assert.That(game.Stock(Coins), Is.EqualTo(30));
        // The second pass gives no further score, although it booked coins.
        Assert.That(game.Scores, Has.Count.EqualTo(1));
        // Just id 7 enters the history. Id 0 leaves no entry there, which fits with its being
        // booked again on each pass.
        Assert.That(game.Items.TransactionHistories.GetSnapshot().Select(booked => booked.TransactionId), Is.EqualTo([7]));
    }

    /// <summary>
    /// Land and farm arrive in the same transaction, land first. The farm ends up in the stock of
    /// the new playfield, with 4 and 5 from its entry as its tile position.
    /// </summary>
    [Test]
    public void PutsBuildingsOnTheLandThatCameWithThem()
    {
        Handle((1, """[{"td":17,"ta":1,"ti":0}, {"td":10,"ta":1,"ti":17,"P27":4,"P28":5}]"""));

        var farm = (TileObjectItem)game.Items.Playfields.First!.PersistentStock.First!;
        Assert.That((farm.DefinitionId, farm.PositionTileX, farm.PositionTileZ), Is.EqualTo((Farm, 4, 5)));
    }

    /// <summary>
    /// Building 11 lends itself without end, 99 has no definition, and nine billion farms are too
    /// many. Each of these logs one error, while the last entry still books its 5 coins and is the
    /// one item the history counts.
    /// </summary>
    [Test]
    public void GoesOnWithoutEntriesThatFail()
    {
        game.ExpectedErrors = [];
        const string Endless = """{"td":11,"ta":1,"ti":0}""", Unknown = """{"td":99,"ta":1,"ti":0}""";
        const string TooMany = """{"td":10,"ta":9000000000,"ti":0}""";
        // With two dollar signs, double braces insert a value and the single braces of the JSON
        // stay plain text.
        Handle((1, $$"""[{{Endless}},{{Unknown}},{{TooMany}},{"td":1,"ta":5,"ti":0}]"""));

        Assert.That(game.ExpectedErrors, Has.Count.EqualTo(3));
        Assert.That(game.Stock(Coins), Is.EqualTo(5));
        Assert.That(game.Items.TransactionHistories.First!.TransactionItemCount, Is.EqualTo(1));
        Assert.That(game.Items.IdleBuildings.Count, Is.Zero);
    }

    /// <summary>
    /// A tick of 0 has already passed, so the next wait archives the farm. It must also leave the
    /// stock of the playfield, or its tiles would stay taken.
    /// </summary>
    [Test]
    public void AnExpiredBuildingLeavesItsTiles()
    {
        Handle((1, """[{"td":17,"ta":1,"ti":0}, {"td":10,"ta":1,"ti":17}]"""));
        var farm = game.Items.IdleBuildings.First!;
        game.Execute(new PlayerExpireFixedNotification { Item = farm, ExpirationTick = 0 });
        game.Wait();

        Assert.That(farm.IsArchived(), Is.True);
        Assert.That(game.Items.Playfields.First!.PersistentStock, Is.Empty);
    }

    [Test]
    public void WhatHasExpiredLeavesItsStore()
    {
        Handle((1, """[{"td":6,"ta":1,"ti":0}, {"td":50,"ta":1,"ti":6}]"""));
        var store = game.Items.Repositories.First!;
        // Proves that the artifact really lay in the store, so that the empty stock at the end
        // means it has left.
        Assert.That(store.PersistentStock, Is.EqualTo(game.Items.Artifacts));

        game.Execute(new PlayerExpireFixedNotification { Item = game.Items.Artifacts.First!, ExpirationTick = 0 });
        game.Wait();
        Assert.That(store.PersistentStock, Is.Empty);
    }

    /// <summary>
    /// Appending books nothing yet. The notification comes after the loop, so the transactions of
    /// one call are handled in one pass.
    /// </summary>
    private void Handle(params (long Id, string Json)[] transactions)
    {
        foreach ((long id, string json) in transactions)
            game.Player.TransactionManager.Append("local", json, id);
        game.Execute(new PlayerHandleTransactionsNotification { TransactionGroup = "local" });
    }
}
