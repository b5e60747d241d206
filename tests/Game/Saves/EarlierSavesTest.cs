using System.Globalization;

namespace Tormelin.Tests;

/// <summary>The folders in Earlier were written by version 0.1 and are never written again; holds.txt is what lies in them.</summary>
[TestFixture("new-game", "2026-01-01T12:01Z")]
[TestFixture("day-30", "2026-12-26T13:10Z")]
public sealed class EarlierSavesTest(string name, string date)
{
    private readonly GameSetup setup = new()
    {
        Save = Repository.File($"tests/Game/Saves/Earlier/{name}"),
        Date = DateTimeOffset.Parse(date, CultureInfo.InvariantCulture),
    };

    [Test]
    public void EverythingIsStillThere()
    {
        using var game = HeadlessGame.Open(setup);
        // The log only counts what is lost; the comparison names it.
        game.ExpectedErrors = [];
        // As loaded: once the game has begun, its rules go on changing the world.
        game.RunUntil(() => game.Game.Mvc.Model.Proxy<PlayerProxy>()?.ItemManager.Playfields.First != null);
        var expected = File.ReadLines(Path.Combine(setup.Save!, "holds.txt")).Select(line => line.Split(' '))
            .SelectMany(words => words.Skip(2).Select(value => $"{words[0]} {words[1]} {value}"));
        var gifts = LaterGifts().ToLookup(gift => gift.DefinitionId, gift => gift.TransactionAmount);
        var found = game.World.Resources.GetSnapshot()
            .Select(item => $"stock {item.Definition.Id} {item.StockAmount - gifts[item.Definition.Id].Sum()}")
            .Concat(game.World.TileObjects.GetSnapshot()
                .Select(item => $"building {item.Definition.Id} {item.PositionTileX},{item.PositionTileZ}"))
            // Prices and loans among them: the content must go on using their amounts.
            .Concat(game.World.Roots.GetSnapshotWithArchive()
                .Where(item => item.DefinitionId != 0 && item is not (ResourceItem or TileObjectItem)).CountBy(item => item.DefinitionId)
                .Select(kind => $"items {kind.Key} {kind.Value - gifts[kind.Key].Sum()}"));
        Assert.That(expected.Except(found), Is.Empty, "lost or changed; ids.txt has the names");
        Assert.That(found.Where(IsBuilding), Is.EquivalentTo(expected.Where(IsBuilding)));
        Assert.That(found.Except(expected), Has.All.EndWith(" 0"), "stocks from nowhere");
        Assert.That(game.ExpectedErrors, Is.Empty);
        game.ExpectedErrors = null;

        game.RunUntil(() => game.Game.IsActive);
        game.Run(1);
        game.Restart();

        static bool IsBuilding(string line) => line.StartsWith("building", StringComparison.Ordinal);
    }

    [Test]
    public void WhatNewGamesAreGivenArrivesToo()
    {
        using var game = HeadlessGame.Start(setup);
        game.Restart();
        // The amounts of resources are compared above; each has one item.
        var wrong = from gifts in LaterGifts().GroupBy(gift => game.World.Definitions.Roots[gift.DefinitionId]!)
                    let due = gifts.Key is ResourceDefinition ? 1 : gifts.Sum(gift => gift.TransactionAmount)
                    let owned = game.World.Roots.GetEntriesByDefinition(gifts.Key.Id, includeArchive: true).Length
                    where owned != due
                    select $"{gifts.Key.Name}: {owned} in place of {due}";
        Assert.That(wrong, Is.Empty, "gifts belong into the last block of Start.def, and arrive once");
    }

    /// <summary>What a new game begins with today and did not when the saves were written, in whatever block it stands.</summary>
    private static IEnumerable<TransactionItem> LaterGifts()
    {
        var then = new TransactionManager();
        foreach (int block in (int[])[1, 2, 3])
            then.Append("local", File.ReadAllText(Repository.File($"assets/Definitions/Released/{block}")), block);
        var given = then.GetEntries("local").SelectMany(block => block.Items.Select(item => (block.TransactionId, item))).ToHashSet();
        return ScenicBootstrap.TransactionManager().GetEntries("local")
            .SelectMany(block => block.Items.Where(item => !given.Contains((block.TransactionId, item))));
    }
}
