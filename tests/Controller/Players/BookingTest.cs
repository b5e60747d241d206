namespace Vorn.Controller.Tests;

public class BookingTest
{
    private const uint Population = 1, House = 10, Cottage = 11;

    private readonly TestGame game = new(
        (3, """[{"i":1}]"""),
        (5, """[{"i":10,"P93":[20]}, {"i":11,"P93":[21]}, {"i":12,"P93":[22]}, {"i":13,"P93":[23]}]"""),
        (8, """[{"i":20,"P25":1}, {"i":21,"P25":10}, {"i":22,"P25":11}, {"i":23,"P25":12}]"""));

    [Test]
    public void WhatIsLentComesAndGoesWithItsOwner()
    {
        var booked = game.Book(House, 2);
        Assert.That(booked.Select(item => item.DefinitionId), Is.EqualTo([House, House, Population, Population]));

        game.Execute(new PlayerDebitSingleNotification { ItemId = booked[0].Id });
        Assert.That(game.Stock(Population), Is.EqualTo(1));
    }
}
