/*
 * Checks how items enter, leave and are listed in the groups of a world. CreateWorld builds a
 * fresh world for each test, and the number of the file a definition stands in decides which kind
 * of item it fits. Creating an item makes it reachable by id at once, whereas lists follow with
 * Commit; several tests depend on that order of calls.
 */
using static Vorn.Model.ItemManager;

namespace Vorn.Model.Tests;

public class ItemGroupTest
{
    private TestWorld world = null!;

    [SetUp]
    public void CreateWorld() => world = new(
        (3, """[{"i":30}]"""),
        (8, """[{"i":80}]"""),
        (15, """[{"i":57},{"i":58}]"""),
        (53, """[{"i":53}]"""),
        (54, """[{"i":54}]"""));

    [Test]
    public void ListsShowTheLastCommitWhileIdsFindEverything()
    {
        var first = world.Create<TileObjectItem>(57);
        var second = world.Create<TileObjectItem>(57);
        var group = world.Items.TileObjects;

        // The second item of definition 57 can't have the id 57 again and gets 1 instead.
        Assert.That((first.Id, second.Id), Is.EqualTo((57, 1)), "the first item is called like its definition");
        Assert.That(group[1], Is.SameAs(second));
        Assert.That(group.Count, Is.EqualTo(2));
        Assert.That(group, Is.Empty);
        Assert.That(group.GetEntryByDefinition(57), Is.Null);

        world.Player.Commit();
        var committed = group.GetSnapshot();
        Assert.That(committed, Is.EqualTo([first, second]));

        // An archived item stays in the list until the next commit. After that it shows up just in
        // the lists that include the archive.
        world.Player.Archive(first);
        Assert.That(group.GetSnapshot(), Is.EqualTo([first, second]));
        world.Player.Commit();
        Assert.That(group.GetSnapshot(), Is.EqualTo([second]));
        Assert.That(group.GetSnapshotWithArchive(), Is.EqualTo([first, second]));
        Assert.That(group.GetEntriesByDefinition(57, true), Is.EqualTo([first, second]));
        Assert.That(committed, Is.EqualTo([first, second]), "a list once handed out never changes");

        world.Player.Remove(second);
        world.Player.Remove(first);
        world.Player.Commit();
        Assert.That(world.Items.Roots.GetSnapshotWithArchive(), Is.Empty);
        // Both 57 and 1 are free by now, yet the next item gets 2.
        Assert.That(world.Create<TileObjectItem>(57).Id, Is.EqualTo(2), "ids are never used again");
    }

    [Test]
    public void EachClassIsSavedByItsOwnGroup()
    {
        var plain = world.Create<TileObjectItem>(58);
        var farm = world.Create<HarvestBuildingItem>(53);
        var passing = world.Create<TileObjectItem>(57);
        passing.Scope = Scope.Session;
        world.Player.Commit();

        // The farm also belongs to the tile objects, as a subclass, but must be stored once, by
        // its own group. The item with Scope.Session is left out.
        Assert.That(world.Items.TileObjects.GetStrictStoreList(), Is.EqualTo([plain]));
        Assert.That(world.Items.HarvestBuildings.GetStrictStoreList(), Is.EqualTo([farm]));
    }

    [Test]
    public void OnlyArchivableItemsAreArchived()
    {
        var campaign = world.Create<CampaignItem>(54);
        Assert.That(world.Items.Campaigns.TryToArchive(campaign.Id), Is.False);
        Assert.That(world.Items.Campaigns.Count, Is.EqualTo(1));

        // An archive stamp on a class that can't be archived keeps the item out altogether when it
        // is given its manager.
        var stamped = new CampaignItem { Id = 9, DefinitionId = 54, Archived = 1 };
        stamped.SetManager(world.Items);
        Assert.That(world.Items.Roots[9], Is.Null);
    }

    [Test]
    public void ItemsOfUnknownOrForeignDefinitionsStayOutside()
    {
        // Definition 80 is a reward, so a tile object can't be built on it.
        var stray = new TileObjectItem { Id = 5, DefinitionId = 80 };
        stray.SetManager(world.Items);

        Assert.That(stray.Manager, Is.Null);
        Assert.That(world.Items.Roots.Exists(5), Is.False);
        Assert.That(world.Player.Create<QuestItem>(world.Content.Rewards[80]!), Is.Null);
        Assert.That(world.Player.Create<RootItem>(), Is.Null);
    }

    [Test]
    public void ChangesAreAnnouncedForEachClass()
    {
        var events = new List<(Event, Type)>();
        world.Items.RegisterEventCallback((kind, change) => events.Add((kind, change.Type)));
        var farm = world.Create<HarvestBuildingItem>(53);
        farm.Rotation = 0;
        world.Player.Archive(farm);
        world.Player.Remove(farm);

        // Each change is announced three times, once per class of the farm. Additions and values
        // start with TileObjectItem, archiving and removal with RootItem. The events are compared
        // as a sequence, so a different order fails.
        Type[] byClass = [typeof(TileObjectItem), typeof(RootItem), typeof(HarvestBuildingItem)];
        Type[] byGroup = [typeof(RootItem), typeof(TileObjectItem), typeof(HarvestBuildingItem)];
        (Event, Type)[] expected =
        [
            .. byClass.Select(type => (Event.AddEntry, type)),
            .. byClass.Select(type => (Event.UpdatedValue, type)),
            .. byClass.Select(type => (Event.UpdatedValue, type)),
            .. byGroup.Select(type => (Event.ArchivedEntry, type)),
            .. byGroup.Select(type => (Event.RemovedEntry, type)),
        ];
        Assert.That(events, Is.EqualTo(expected));
    }

    [Test]
    public void ARecordThatNamesAFreeIdIsDropped()
    {
        world.Create<TileObjectItem>(57);
        // Nothing has the id 1 yet, though the reward names it as its source. The next item must
        // skip to 2, or it would take over a reward that never belonged to it; the reward itself
        // is dropped.
        world.Create<RewardItem>(80).RewardSourceItemId = 1;
        world.Player.Commit();

        Assert.That(world.Create<TileObjectItem>(57).Id, Is.EqualTo(2));
        Assert.That(world.Items.Rewards.Count, Is.Zero);
    }

    [Test]
    public void HeldItemsAreStoredAsIdsAndFoundAgain()
    {
        var old = world.Create<TileObjectItem>(57);
        var building = world.Create<TileObjectItem>(58);
        Assert.That(building.UpgradeFromItemsIds, Is.Null, "nothing is not written");

        building.UpgradeFromItems.TryAdd(old);
        Assert.That(building.UpgradeFromItemsIds, Is.EqualTo([old.Id]));

        // The id 12345 belongs to no item. It is kept while the item has no manager and left out
        // once the ids are looked up.
        var loaded = new TileObjectItem { Id = 99, DefinitionId = 58, UpgradeFromItemsIds = [12345, old.Id] };
        Assert.That(loaded.UpgradeFromItemsIds, Is.EqualTo([12345u, old.Id]), "not looked up before the world is loaded");
        loaded.SetManager(world.Items);
        Assert.That(loaded.UpgradeFromItems, Is.EqualTo([old]));
    }
}
