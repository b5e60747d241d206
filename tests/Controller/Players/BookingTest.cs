/*
 * Checks that booking a building also books what it lends, down a chain of loans, and that
 * debiting or expiring the owner takes the loans back. The content forms a ladder in which each
 * building lends the entry below it, so the list returned by a booking shows how far the loans
 * were followed. The tests book through game.Book, debit or expire by notification, and then read
 * stocks and archive flags.
 */
namespace Vorn.Controller.Tests;

public class BookingTest
{
    private const uint Population = 1, House = 10, Street = 11, Town = 12, County = 13, Nowhere = 99;

    // A house lends one inhabitant, a street a house, a town a street; a county goes too far.
    private readonly TestGame game = new(
        (3, """[{"i":1},{"i":2}]"""),
        (5, """[{"i":10,"LoansIds":[20]}, {"i":11,"LoansIds":[21]}, {"i":12,"LoansIds":[22]}, {"i":13,"LoansIds":[23]}]"""),
        (8, """
            [{"i":20,"GainDefinitionId":1}, {"i":21,"GainDefinitionId":10}, {"i":22,"GainDefinitionId":11}, {"i":23,"GainDefinitionId":12}]
            """));

    /// <summary>
    /// The list names both houses before their inhabitants. Debiting one house takes just its own
    /// inhabitant along, so 2 - 1 = 1 is left.
    /// </summary>
    [Test]
    public void WhatIsLentComesAndGoesWithItsOwner()
    {
        var houses = game.Book(House, 2);
        Assert.That(houses.Select(item => item.DefinitionId), Is.EqualTo([House, House, Population, Population]));
        // One booking gives one score, although four items were booked.
        Assert.That(game.Scores, Is.EqualTo([ProgressScoreWeight.Normal]));

        game.Execute(new PlayerDebitSingleNotification { ItemId = houses[0].Id });
        Assert.That(houses[0].IsArchived(), Is.True);
        Assert.That(game.Stock(Population), Is.EqualTo(1));
    }

    [Test]
    public void LoansOfLoansAreTakenBackOnce()
    {
        // With five inhabitants already there, a loan taken back twice would leave 4 instead of 5.
        game.Book(Population, 5);
        var town = game.Book(Town);
        Assert.That(town.Select(item => item.DefinitionId), Is.EqualTo([Town, Street, House, Population]));

        game.Execute(new PlayerDebitSingleNotification { ItemId = town[0].Id });
        Assert.That(game.Stock(Population), Is.EqualTo(5));
        Assert.That(game.Items.IdleBuildings.GetSnapshot(), Is.Empty);
        Assert.That(game.Items.Rewards.GetSnapshotWithArchive(), Is.Empty);
    }

    /// <summary>
    /// A town's chain of four entries can still be booked, but a county adds a fifth and is
    /// refused. The root count of zero shows that not even the county itself was kept.
    /// </summary>
    [Test]
    public void AnEndlessLoanBooksNothing()
    {
        Assert.That(
            () => game.Book(County),
            Throws.TypeOf<PlayerModuleException>().With.Message
                .EqualTo("Book failed: Depth of 5 exceeded by collecting loan bookings"));
        Assert.That(game.Items.Roots.Count, Is.Zero);
        Assert.That(game.Book(House), Is.Not.Empty); // the lock was given back
    }

    [Test]
    public void UnknownThingsAreNotBooked() => Assert.That(game.Book(Nowhere, 3), Is.Empty);

    /// <summary>
    /// The second entry of the list is the house that the street lends. Once it is removed directly
    /// from the player, the debit cannot find it, which gives a result of false and one logged
    /// error.
    /// </summary>
    [Test]
    public void ALostLoanIsToldAndLogged()
    {
        game.ExpectedErrors = [];
        var street = game.Book(Street);
        game.Player.Remove(street[1]);

        // Being nullable, the flag tells a callback that never ran from one that reported false.
        bool? isSettled = null;
        game.Execute(new PlayerDebitSingleNotification { ItemId = street[0].Id, Callback = result => isSettled = result });
        Assert.That(isSettled, Is.False);
        Assert.That(game.ExpectedErrors, Has.Count.EqualTo(1));
    }

    /// <summary>
    /// The item is booked while the notification is being built, so it exists and the amount of -1
    /// is what gets refused.
    /// </summary>
    [Test]
    public void ANegativeAmountIsNoDebit() => Assert.That(
        () => game.Execute(new PlayerDebitSingleNotification { ItemId = game.Book(Population, 1)[0].Id, Amount = -1 }),
        Throws.TypeOf<PlayerModuleException>().With.Message
            .EqualTo("Debit failed: TotalAmount has to be 0 or greater"));

    /// <summary>
    /// After 59 of its 60 units the house still stands; at exactly 60 it is archived, and its
    /// inhabitant leaves with it.
    /// </summary>
    [Test]
    public void ExpiredItemsLeaveInTheFrameOfTheirTime()
    {
        var house = game.Book<IdleBuildingItem>(House);
        game.Execute(new PlayerExpireDurationNotification { Item = house, Duration = 60 });

        game.Wait(59);
        Assert.That(house.IsArchived(), Is.False);
        game.Wait(1);
        Assert.That(house.IsArchived(), Is.True);
        Assert.That(game.Stock(Population), Is.Zero);
    }
}
