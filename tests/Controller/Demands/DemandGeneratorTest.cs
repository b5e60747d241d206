namespace Vorn.Controller.Tests;

public class DemandGeneratorTest
{
    // Eight offers, open from level 5 and growing until level 8; the last one asks nothing.
    private readonly TestGame game = new(
        (3, """[{"i":12}, {"i":20}, {"i":100}]"""),
        (8, """[{"i":30}, {"i":31}, {"i":32}, {"i":33}]"""),
        (9, """[{"i":40,"FeeDefinitionId":20,"FeeAmount":30}, {"i":41,"FeeDefinitionId":20,"FeeAmount":0}]"""),
        (10, """
            [{"i":50,"f":46,"ObserveDefinitionsIds":[100],"ObserveMinimumAmount":5},
             {"i":51,"ObserveDefinitionsIds":[100],"ObserveMinimumAmount":99}]
            """),
        (14, $"[{string.Join(",", Enumerable.Range(60, 8).Select(id =>
            $$"""
                {"i":{{id}},"f":47,"OfferedDefinitionId":12,"OfferedAmount":36,"OfferOwnerDefinitionsIds":[70],"RequirementsIds":[50],
                 "OfferChargeDefinitionsIds":[{{(id == 67 ? 41 : 40)}}],"Limit":8}
                """))}]"),
        (58, """[{"i":70,"f":59,"DemandExecuteRewardsDict":{"30":50,"31":50,"32":20,"33":100}}, {"i":71,"RequirementsIds":[51]}]"""));

    [TestCase(4, 8, 0)]
    [TestCase(7, 1, 1)]
    [TestCase(7, 8, 6)]
    [TestCase(40, 8, 6)]
    public void AnOrderWantsUpToSixDifferentThings(int level, int offers, int lines)
    {
        var generator = new DemandGenerator(game.Content.Demands[70]!, game.Items, level);
        for (int run = 0; run < 50; run++)
        {
            var chosen = generator.ChooseLines(offer => offer.Id < 60 + offers);
            Assert.That(chosen.DistinctBy(line => line.OfferDefinition).Count(), Is.EqualTo(lines));
            Assert.That(chosen, Has.Count.EqualTo(lines));
            Assert.That(chosen, Has.All.Matches<MarketPlaceOfferScore>(line => line!.Count <= Math.Min(level, 8) - 4));
        }
    }

    // A fee from 15 on, 20 levels above the first one and 20 above the last one: all but the size is full.
    [TestCase(5, 1, 20, 1)]
    [TestCase(7, 3, 27.5, 0.4445f)]
    [TestCase(28, 4, 89.5, 0.3823f)]
    public void TheLargestLineScoresMost(int level, int count, double score, float share)
    {
        var generator = new DemandGenerator(game.Content.Demands[70]!, game.Items, level);
        var largest = Enumerable.Range(0, 200).SelectMany(_ => generator.ChooseLines(offer => offer.Id == 60)).MaxBy(line => line.Score)!;
        Assert.That((largest.Count, largest.Score), Is.EqualTo((count, score)));
        Assert.That(largest.Share, Is.EqualTo(share).Within(0.0001f));
    }

    [TestCase(101, 33)]
    [TestCase(100, 30)]
    [TestCase(50, 32)]
    [TestCase(1, 32)]
    public void TheMoreAnOrderAsksTheBetterIsItsReward(double score, int reward)
    {
        var generator = new DemandGenerator(game.Content.Demands[70]!, game.Items, 1);
        var line = new MarketPlaceOfferScore(game.Content.Offers[60]!, 1, 1, score);
        Assert.That(generator.ChooseReward([line])!.Id, Is.EqualTo(reward));
        Assert.That(new DemandGenerator(game.Content.Demands[71]!, game.Items, 1).ChooseReward([line]), Is.Null);
    }
}
