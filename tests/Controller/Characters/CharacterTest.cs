namespace Vorn.Controller.Tests;

public class CharacterTest
{
    private readonly TestGame game = new(
        (3, """[{"i":3}]"""), (10, """[{"i":10,"ObserveDefinitionsIds":[3],"ObserveMinimumAmount":1}]"""),
        (51, """[{"i":1},{"i":2,"RequirementsIds":[10]}]"""));

    [Test]
    public void FiguresAreToldWhetherTheWorldIsReadyForThem()
    {
        IReadOnlyList<CharacterItem> figures = [];
        game.Execute(new CharacterCreateListNotification
        {
            Definitions = game.Content.Characters.Entries,
            Owner = this,
            Callback = created => figures = created,
        });
        Assert.That(figures.Select(figure => figure.State), Is.EqualTo([CharacterState.OK, CharacterState.NoRequirements]));
        var announced = game.TakeSent<CharacterCreatedNotification>().Single();
        Assert.That((announced.CharacterItems, announced.Owner), Is.EqualTo((figures, this)));

        game.Execute(new CharacterCreateSingleNotification { Definition = game.Content.Characters[1]! });
        Assert.That(game.TakeSent<CharacterCreatedNotification>().Single().CharacterItems, Has.Count.EqualTo(1));
        Assert.That(game.Items.Characters, Is.Empty);
    }
}
