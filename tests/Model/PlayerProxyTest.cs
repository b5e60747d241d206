/*
 * Exercises the player's proxy over a small world: when changed items are told to the views, how
 * items expire, and how they leave. Each test works on a fresh world from CreateWorld, so nothing
 * carries over between tests. Item changes are gathered until Commit, and TakeSent hands over what
 * was sent and empties the record. Tests therefore call it first to drop the messages of their own
 * preparation and then again to check the rest.
 */
namespace Vorn.Model.Tests;

public class PlayerProxyTest
{
    private TestWorld world = null!;

    [SetUp]
    public void CreateWorld() =>
        world = new((3, """[{"i":100}]"""), (15, """[{"i":1}]"""), (39, """[{"i":2}]"""), (51, """[{"i":3}]"""));

    [Test]
    public void ACommitTellsOnceWhatHasChanged()
    {
        var building = world.Create<TileObjectItem>(1);
        world.Player.Commit();
        world.TakeSent();

        // Three writes to one member may end in only one value notification. The quest created
        // afterwards is told separately as a manager entry.
        for (int x = 0; x < 3; x++)
            building.PositionTileX = x;
        world.Create<QuestItem>(2);
        Assert.That(world.TakeSent(), Is.Empty);

        world.Player.Commit();
        var sent = world.TakeSent();
        Assert.That(sent, Has.Count.EqualTo(2));
        Assert.That(
            ((UserUpdateItemValueNotification)sent[0]).AffectedItemTypes,
            Is.EqualTo([typeof(RootItem), typeof(TileObjectItem)]));
        Assert.That(
            ((UserUpdateManagerEntryNotification)sent[1]).AffectedItemTypes,
            Is.EqualTo([typeof(RootItem), typeof(QuestItem)]));

        world.Player.Commit();
        Assert.That(world.TakeSent(), Is.Empty);
    }

    [Test]
    public void WritingTheLevelIsToldAtOnce()
    {
        // No commit follows, yet the notification must be there. Cast instead of OfType also makes
        // any other kind of message fail the test.
        world.Items.Resources.IncreaseStock(world.Content.Resources[100]!, 2);

        Assert.That(
            world.TakeSent().Cast<UserLeveledUpNotification>().Select(levelUp => levelUp.Level), Is.EqualTo([2]));
        Assert.That(world.Player.GetLevel(), Is.EqualTo(2));
    }

    [Test]
    public void ItemsExpireUntilTheyLeave()
    {
        var building = world.Create<TileObjectItem>(1);
        var quest = world.Create<QuestItem>(2);
        // The world's clock stands at 1000. The resource is due at 1 and so long past, yet it must
        // not be listed. The 0 given for the building means now and is stored as 1000, while the
        // quest at 1001 is one tick short.
        world.Player.Expire(world.Items.Resources.IncreaseStock(world.Content.Resources[100]!, 1), 1);
        world.Player.Expire(building, 0);
        world.Player.Expire(quest, 1001);

        Assert.That(building.Expired, Is.EqualTo(1000));
        Assert.That(world.Player.TryGetExpiredItems(out var expired), Is.True);
        Assert.That(expired, Is.EqualTo([building]));

        world.Player.RemoveOrArchive(building);
        Assert.That(building.IsArchived(), Is.True);
        building.FloatingUpgradedTo.TryAdd(world.Create<TileObjectItem>(1)); // archived items still change
        Assert.That(world.Player.TryGetExpiredItems(out _), Is.False);
        world.Player.UpdateTick(1001);
        Assert.That(world.Player.TryGetExpiredItems(out expired), Is.True);
        Assert.That(expired, Is.EqualTo([quest]));
    }

    [Test]
    public void PassingItemsAreRemovedInsteadOfArchived()
    {
        var citizen = world.Create<CharacterItem>(3);
        world.Player.RemoveOrArchive(citizen);

        Assert.That(world.Items.Roots.Exists(citizen.Id), Is.False);
    }

    [Test]
    public void TextFromOutsideFillsMembersButNotIds()
    {
        var building = world.Create<TileObjectItem>(1);
        world.TakeSent();
        // The ids under i and d are ignored, while P27 and P52 arrive as 5 and 12. The text under
        // P28 must not make the merge throw.
        world.Player.MergeWithJson(building, """{"i":7,"d":2,"td":1,"P27":5,"P52":12,"P28":"here"}""");

        Assert.That((building.Id, building.DefinitionId), Is.EqualTo((1, 1)));
        Assert.That((building.PositionTileX, building.ConstructTimeFinish), Is.EqualTo((5, 12)));
        Assert.That(world.TakeSent(), Is.Empty);
    }
}
