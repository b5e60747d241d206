/*
 * Checks how definitions are read from numbered JSON files into the typed groups of a world's
 * content. The last definition of an id wins, subclasses also appear in the groups of their bases,
 * and ids are turned into references, with unknown ones left out.
 */
namespace Vorn.Model.Tests;

public class ContentTest
{
    [Test]
    public void LaterDefinitionsReplaceEarlierOnesAndOtherEditionsStayOut()
    {
        // The world has edition 3. Quest 42 lists 2 and 5 and is left out, 43 lists 3 and stays,
        // and the empty list of 41 fits too. The family may be a name in mixed case or a number.
        var content = new TestWorld(3, (39, """
            [{"i":41,"n":"first"}, {"i":41,"n":"second","f":"questSTORY","P204":[]},
             {"i":42,"P204":[2,5]}, {"i":43,"P204":[3],"f":12,"P103":null,"p104":7,"P999":1,"P104":2}]
            """)).Content;

        Assert.That(content.Quests.Count, Is.EqualTo(2));
        Assert.That(content.Quests[41]!.Name, Is.EqualTo("second"));
        Assert.That(content.Roots[41], Is.SameAs(content.Quests[41]));
        Assert.That(content.Roots[42], Is.Null);
        Assert.That(content.Quests[43]!.QuestLoops, Is.EqualTo(2));
        Assert.That(content.Quests.GetEntriesByFamily(Family.QuestStory).Select(quest => quest.Id), Is.EqualTo([41, 43]));
        Assert.That(content.Quests.GetEntriesByFamily(Family.QuestNpc), Is.Empty);
    }

    [Test]
    public void SubclassesJoinTheGroupsOfTheirBases()
    {
        var content = new TestWorld((53, """[{"i":1,"s":2}]"""), (15, """[{"i":2,"s":1},{"i":3,"s":2}]""")).Content;

        // File 53 is handed over first, yet its definition comes last, so the order of handing
        // over does not count.
        Assert.That(content.TileObjects.Entries.Select(definition => definition.Id), Is.EqualTo([2, 3, 1]));
        Assert.That(content.TileObjects.First, Is.SameAs(content.Roots[2]));
        Assert.That(content.HarvestBuildings.Count, Is.EqualTo(1));
        Assert.That(content.Roots[1]!.ItemType, Is.EqualTo(typeof(HarvestBuildingItem)));
    }

    [Test]
    public void ReferencesAreResolvedAndUnknownIdsSkipped()
    {
        // Reward 77 does not exist and is skipped, while the repeated 1 stays; the repeated owner
        // 10 is expected once.
        var content = new TestWorld(
            (3, """[{"i":10}]"""),
            (8, """[{"i":1,"P25":10,"P205":{"2":0.5}},{"i":2,"P25":99}]"""),
            (14, """[{"i":20,"P12":10,"P14":[10,10],"P147":[2,77,1,1]}]""")).Content;

        var offer = content.Offers[20]!;
        Assert.That(offer.OfferedDefinition, Is.SameAs(content.Resources[10]));
        Assert.That(offer.OfferOwnerDefinitions, Is.EqualTo([content.Roots[10]]));
        Assert.That(offer.OfferExecutedRewards.Select(reward => reward.Id), Is.EqualTo([2, 1, 1]));
        Assert.That(content.Rewards[2]!.GainDefinition, Is.Null);
        Assert.That(content.Rewards[1]!.SubRewards, Is.EqualTo(
            new Dictionary<RewardDefinition, double> { [content.Rewards[2]!] = 0.5 }));
        Assert.That(content.Resources[10]!.GetOwningOffersByFamily(Family.None), Is.EqualTo([offer]));
    }

    [Test]
    public void AFaultNamesItsFile() => Assert.That(
        () => new TestWorld((15, """[{"i":1,"P6":"soon"}]""")),
        Throws.TypeOf<InvalidDataException>().With.Message.StartsWith("15.json: "));
}
