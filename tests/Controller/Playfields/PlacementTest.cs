/*
 * Checks how objects come onto a playfield, move on it, leave it and get into its focus. Most
 * steps come from FieldSteps, whose Playfield method gives the same playfield throughout a test.
 * The tests read positions, the stocks of repositories and the sent notifications. A refused move
 * throws a PlayfieldModuleException and has to leave the object as it was.
 */
using static Vorn.Controller.Tests.FieldSteps;

namespace Vorn.Controller.Tests;

public class PlacementTest
{
    private const uint Hut = 1, Tower = 2, Inventory = 6;

    private readonly TestGame game = new(
        (6, """[{"i":6}]"""), (15, """[{"i":1},{"i":2,"DimensionTileWidth":2}]"""), Playfields, Ground, (60, """[{"i":60},{"i":61}]"""));

    /// <summary>
    /// The move names no playfield, so the hut stays on its own. Placing it counted as 1 and the
    /// move makes 2, and the notification still carries the old position 5, 5 with rotation 0.
    /// </summary>
    [Test]
    public void AMovedObjectStaysOnItsPlayfield()
    {
        var hut = game.Place<TileObjectItem>(Hut, 5, 5);
        // Drops the notification of the first placing, so that Single finds the one from the move.
        game.TakeSent();
        game.Move(hut, 6, 7, rotation: 1);

        Assert.That((hut.PositionTileX, hut.PositionTileZ, hut.Rotation), Is.EqualTo((6, 7, 1)));
        Assert.That(hut.PlacedOnPlayfieldCount, Is.EqualTo(2));
        var placed = game.TakeSent<PlayfieldTileObjectPlacedNotification>().Single();
        Assert.That(placed.PreviousRepositoryItem, Is.SameAs(game.Playfield()));
        Assert.That(
            (placed.PreviousPositionTileX, placed.PreviousPositionTileZ, placed.PreviousRotation),
            Is.EqualTo(((int?)5, (int?)5, (byte?)0)));
    }

    /// <summary>
    /// The hut lies in an inventory, which is no playfield, so a move that names no target is
    /// refused. With the playfield named, the hut passes from one stock to the other and is never
    /// in both afterwards.
    /// </summary>
    [Test]
    public void AnObjectLeavesTheInventory()
    {
        var inventory = game.Book<RepositoryItem>(Inventory);
        var hut = game.Book<TileObjectItem>(Hut);
        game.Execute(new PlayerSwitchRepositoryNotification { Item = hut, Target = inventory });
        Assert.That(
            () => game.Move(hut, 5, 5),
            Throws.TypeOf<PlayfieldModuleException>().With.Message.Contains("TargetPlayfield is null or not a playfield."));

        game.Move(hut, 5, 5, game.Playfield());
        Assert.That((inventory.HasInStock(hut), game.Playfield().HasInStock(hut)), Is.EqualTo((false, true)));
    }

    /// <summary>
    /// At x = 6 the tower, two tiles wide, is too close to the hut at 5, while x = 8 is free. After
    /// the refusal its position and its count of one placing are unchanged.
    /// </summary>
    [Test]
    public void NothingChangesWhereNoPlaceIs()
    {
        game.Place<TileObjectItem>(Hut, 5, 5);
        var tower = game.Place<TileObjectItem>(Tower, 8, 5);

        Assert.That(
            () => game.Move(tower, 6, 5),
            Throws.TypeOf<PlayfieldModuleException>().With.Message
                .EqualTo("Place TileObject failed: Cannot place this item here."));
        Assert.That((tower.PositionTileX, tower.PlacedOnPlayfieldCount), Is.EqualTo((8, 1)));
        // An item from CreateMemory was never booked for the player, so it is refused for its
        // scope even though a playfield is given.
        Assert.That(
            () => game.Move(ItemManager.CreateMemory<TileObjectItem>(tower.Definition)!, 1, 1, game.Playfield()),
            Throws.TypeOf<PlayfieldModuleException>().With.Message.Contains("wrong scope"));
    }

    /// <summary>
    /// The bird is tied to the hut by WidgetOwnerItemId and is archived with it, while widget 61
    /// has no owner and stays.
    /// </summary>
    [Test]
    public void WhatSitsOnAnObjectGoesWithIt()
    {
        var hut = game.Place<TileObjectItem>(Hut);
        var bird = game.Book<WidgetItem>(60);
        bird.WidgetOwnerItemId = hut.Id;
        var free = game.Book<WidgetItem>(61);
        game.Execute(new PlayfieldTileObjectRemoveNotification { TileObjectItem = hut });

        Assert.That((hut.IsArchived(), bird.IsArchived(), free.IsArchived()), Is.EqualTo((true, true, false)));
        Assert.That(game.Playfield().PersistentStock, Is.Empty);
        // Earlier notifications are dropped first, so anything found after the event could come
        // just from rules that still run.
        game.TakeSent();
        game.Fire(hut, new EditEnterEvent());
        Assert.That(game.TakeSent(), Is.Empty, "its rules have ended");
    }

    /// <summary>
    /// Set gives hut and tower, Remove leaves the tower, and Add puts the hut at the end, so the
    /// order becomes tower, hut.
    /// </summary>
    [Test]
    public void TheFocusChangesInFourWays()
    {
        var (hut, tower) = (game.Book(Hut)[0], game.Book(Tower)[0]);
        var focus = game.Mvc.Model.RequireProxy<PlayfieldProxy>();
        Change(PlayfieldChangeFocusListNotification.ChangeMode.Set, hut, tower);
        Change(PlayfieldChangeFocusListNotification.ChangeMode.Remove, hut);
        Change(PlayfieldChangeFocusListNotification.ChangeMode.Add, hut);
        Assert.That(focus.GetFocusList<RootItem>(), Is.EqualTo([tower, hut]));
        Change(PlayfieldChangeFocusListNotification.ChangeMode.Clear);
        Assert.That(focus.GetFocusList<RootItem>(), Is.Empty);

        // Clear is sent without items, which params turns into an empty array and not into null.
        void Change(PlayfieldChangeFocusListNotification.ChangeMode mode, params RootItem[] items) =>
            game.Execute(new PlayfieldChangeFocusListNotification { Change = mode, Items = items });
    }
}
