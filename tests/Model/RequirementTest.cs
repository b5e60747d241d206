/*
 * Checks how requirements and tasks total up items and compare the total with their bounds. In the
 * content P115 names single definitions and P112 whole groups, P113 is the minimum and P126 the
 * maximum, and P114 picks a member to total instead of counting items. P127 refers to other
 * requirements, which must all hold unless P129 lets one suffice. Each test fills a world,
 * commits, and then asks the definition with that world's items.
 */
namespace Vorn.Model.Tests;

public class RequirementTest
{
    // The world holds two harvest buildings of family 48, one archived, the other on the playfield, and 7 of resource 30.
    [TestCase("""{"i":1}""", true, TestName = "Nothing observed")]
    [TestCase("""{"i":1,"P113":0}""", false, TestName = "Nothing observed but something wanted")]
    [TestCase("""{"i":1,"P115":[53],"P113":2,"P126":2}""", true, TestName = "Archived items count")]
    [TestCase("""{"i":1,"P115":[53],"P113":3}""", false, TestName = "Too few")]
    [TestCase("""{"i":1,"P115":[53],"P126":1}""", false, TestName = "Too many")]
    [TestCase("""{"i":1,"P112":[53],"P126":1}""", true, TestName = "A group counts live items")]
    [TestCase("""{"i":1,"P112":[53],"P192":[48],"P113":2}""", true, TestName = "A filtered group counts archived ones too")]
    [TestCase("""{"i":1,"P112":[15],"P192":["HarvestBuildingMonster"],"P126":0}""", true, TestName = "Other families")]
    [TestCase("""{"i":1,"P112":[15],"P192":[48],"P184":true,"P126":0}""", true, TestName = "Without subclasses")]
    [TestCase("""{"i":1,"P115":[53],"P177":[17],"P113":1,"P126":1}""", true, TestName = "On the playfield")]
    [TestCase("""{"i":1,"P115":[30],"P192":[48],"P113":7,"P126":7}""", true, TestName = "The stock of a resource")]
    [TestCase("""{"i":1,"P115":[53],"P112":[53],"P114":98,"P113":10,"P126":10}""", true, TestName = "A sum, observed twice")]
    [TestCase("""{"i":1,"P115":[53],"P114":82,"P113":1,"P126":1}""", true, TestName = "Time stamps that are set")]
    [TestCase("""{"i":1,"P115":[30,53],"P114":98,"P126":5}""", true, TestName = "Items without the member add nothing")]
    [TestCase("""{"i":1,"P127":[2,3],"P129":true}""", true, TestName = "One of two")]
    [TestCase("""{"i":1,"P127":[2,3]}""", false, TestName = "Both of two")]
    [TestCase("""{"i":1,"P127":[3,3],"P129":true}""", false, TestName = "None of two")]
    [TestCase("""{"i":1,"P127":[1]}""", false, TestName = "Waiting for itself")]
    public void IsFulfilled(string requirement, bool expected)
    {
        // Requirement 1 comes from the test case. Requirement 2 sets no condition and holds, while
        // 3 wants a minimum without observing anything and fails, so the pair 2 and 3 passes only
        // with P129. A requirement that refers to itself must come out false instead of recursing
        // without end.
        var world = new TestWorld(
            (3, """[{"i":30}]"""),
            (10, $$"""[{{requirement}},{"i":2},{"i":3,"P113":0}]"""),
            (17, """[{"i":17}]"""),
            (53, """[{"i":53,"f":48}]"""));
        world.Items.Resources.IncreaseStock(world.Content.Resources[30]!, 7);
        var old = world.Create<HarvestBuildingItem>(53);
        var present = world.Create<HarvestBuildingItem>(53);
        // Only this building stands on the playfield, so the case with P177 finds one and not two.
        world.Create<PlayfieldItem>(17).PersistentStock.TryAdd(present);
        // The counts 3 and 2 add up to 5. The case that observes the buildings both by definition
        // and by group counts them twice and reaches 10.
        old.ProduceRewardedCount = 3;
        present.ProduceRewardedCount = 2;
        present.ProduceRewarded = 1;
        // After this P115 still finds two buildings, but P112 alone finds one. With the family
        // filter P192 the group finds both again.
        world.Player.Archive(old);
        world.Player.Commit();

        Assert.That(world.Content.Requirements[1]!.IsFulfilled(world.Items), Is.EqualTo(expected));
    }

    /// <summary>Totals are kept between changes, so a change must show.</summary>
    [Test]
    public void ANewValueIsNoticed()
    {
        var world = new TestWorld((10, """[{"i":1,"P112":[53],"P114":98,"P113":1}]"""), (53, """[{"i":53}]"""));
        var requirement = world.Content.Requirements[1]!;
        // Asking before the building exists lets a total of 0 be kept, which the later commit has
        // to replace.
        Assert.That(requirement.IsFulfilled(world.Items), Is.False);

        var building = world.Create<HarvestBuildingItem>(53);
        building.ProduceRewardedCount = 1;
        Assert.That(requirement.IsFulfilled(world.Items), Is.False, "not committed");
        world.Player.Commit();
        Assert.That(requirement.IsFulfilled(world.Items), Is.True);
        // The building is committed by now, so a plain write shows at once, without another
        // commit.
        building.ProduceRewardedCount = 0;
        Assert.That(requirement.IsFulfilled(world.Items), Is.False);
        Assert.That(requirement.IsFulfilled(new TestWorld((53, """[{"i":53}]""")).Items), Is.False);
    }

    [Test]
    public void TasksCountFromTheStartOfTheirQuest()
    {
        // Tasks 1 and 3 carry P161, which leaves out what happened before the quest's start. The
        // stamp 500 is too early for a start at 501, so task 1 fails, and task 2 without P161
        // passes. Task 3 passes as well, since the start is not handed on to requirement 9. Task 4
        // stays open although one building exists.
        var world = new TestWorld(
            (10, """[{"i":9,"P112":[53],"P114":82,"P113":1}]"""),
            (40, """
                [{"i":1,"P112":[53],"P114":82,"P113":1,"P161":true},
                 {"i":2,"P112":[53],"P114":82,"P113":1},
                 {"i":3,"P127":[9],"P161":true},
                 {"i":4,"f":"TaskOffer","P112":[53],"P113":1}]
                """),
            (53, """[{"i":53}]"""));
        world.Create<HarvestBuildingItem>(53).ProduceRewarded = 500;
        world.Player.Commit();

        Assert.That(
            world.Content.Tasks.Entries.Select(task => task.IsCompleted(world.Items, 501)),
            Is.EqualTo([false, true, true, false]));
        // The start itself still counts: a stamp of 500 completes the task of a quest started at
        // 500.
        Assert.That(world.Content.Tasks[1]!.IsCompleted(world.Items, 500), Is.True);
    }
}
