/*
 * Checks what rewards pay, announce and take back. The Reward helper turns reward ids into one
 * PlayerRewardsNotification with a type, a parent and a factor. Default rewards pay at once, a
 * Loan ties the gain to its parent item, and Upfront holds the gain back until a second
 * notification asks for it. Results are read from the coin and wood stocks, the sent notifications
 * and the logged errors.
 */
using static Vorn.Model.RewardDefinition;

namespace Vorn.Controller.Tests;

public class RewardTest
{
    private const uint Coins = 1, Wood = 2, Well = 10;

    // 20 pays coins, 21 secretly; 22 draws wood (23) or something locked (24); 25 lends too deep; 26 never draws.
    private readonly TestGame game = new(
        (3, """[{"i":1},{"i":2}]"""),
        (5, """[{"i":10},{"i":11,"LoansIds":[25]}]"""),
        (8, """
            [{"i":20,"GainDefinitionId":1,"GainAmount":10}, {"i":21,"GainDefinitionId":1,"GainAmount":5,"IsInternal":true},
            {"i":22,"SubRewardsDict":{"23":1,"24":1000}}, {"i":23,"GainDefinitionId":2},
            {"i":24,"GainDefinitionId":1,"RequirementsIds":[30]},
            {"i":25,"GainDefinitionId":11}, {"i":26,"GainDefinitionId":1,"SubRewardsDict":{"23":1},"SubRewardsChanceId":40}]
            """),
        (10, """[{"i":30,"ObserveDefinitionsIds":[2],"ObserveMinimumAmount":99}]"""),
        (56, """[{"i":40,"Chance":0}]"""));

    /// <summary>
    /// A quarter of 10 coins is 2.5 and pays 3, which neither cutting off nor rounding to the even
    /// number would give. Reward 21 pays its 5 coins although it is internal. In 22 the weight of
    /// 1000 does not help 24, which needs 99 wood, so 23 is drawn and pays one wood. The chance of
    /// 0 keeps 26 from drawing, which leaves its own single coin.
    /// </summary>
    [TestCase(20u, 0.25f, 3, 0)]
    [TestCase(21u, 1f, 5, 0)]
    [TestCase(22u, 1f, 0, 1)]
    [TestCase(26u, 1f, 1, 0)]
    public void Pays(uint reward, float factor, long coins, long wood)
    {
        Reward(RewardType.Default, null, factor, reward);
        Assert.That((game.Stock(Coins), game.Stock(Wood)), Is.EqualTo((coins, wood)));
    }

    /// <summary>
    /// Both rewards are granted together, but just the 10 coins of 20 are announced, because 21 is
    /// marked as internal.
    /// </summary>
    [Test]
    public void TellsWhatThePlayerMayKnow()
    {
        var well = game.Book(Well)[0];
        // Drops what booking the well has sent, so that the check below sees the reward alone.
        game.TakeSent();
        Reward(RewardType.Default, well, 1, 20, 21);

        var rewarded = game.TakeSent<UserRewardedNotification>().Single();
        Assert.That(rewarded.ParentItem, Is.EqualTo(well));
        Assert.That(rewarded.Rewarded, Is.EqualTo([new RewardStruct(game.Content.Roots[Coins]!, 10)]));
    }

    /// <summary>
    /// Reward 25 gains building 11, which lends 25 again, so it fails between two good rewards. The
    /// 10 coins and the wood are still paid, and the failure is logged instead of thrown.
    /// </summary>
    [Test]
    public void OneThatFailsHoldsNoneBack()
    {
        game.ExpectedErrors = [];
        Reward(RewardType.Default, null, 1, 20, 25, 23);

        Assert.That((game.Stock(Coins), game.Stock(Wood)), Is.EqualTo((10, 1)));
        Assert.That(game.ExpectedErrors, Has.Count.EqualTo(1));
    }

    /// <summary>
    /// Each well is given one loan. Dismissing the second cuts its tie to the well, so the wood
    /// stays when both wells are debited, while the 10 coins of the first well go.
    /// </summary>
    [Test]
    public void LoansLeaveWithTheirParentUnlessDismissed()
    {
        var wells = game.Book(Well, 2);
        Reward(RewardType.Loan, wells[0], 1, 20);
        Reward(RewardType.Loan, wells[1], 1, 23);
        game.Execute(new PlayerDismissRewardsNotification { ParentItem = wells[1] });

        game.Execute(new PlayerDebitListNotification { ItemIds = [wells[0].Id, wells[1].Id] });
        Assert.That((game.Stock(Coins), game.Stock(Wood)), Is.EqualTo((0, 1)));
    }

    /// <summary>
    /// Nothing is paid when the promise is made. The first request pays 10 coins times the factor
    /// 2, and the second finds nothing left to pay.
    /// </summary>
    [Test]
    public void PromisesArePaidOnce()
    {
        var well = game.Book(Well)[0];
        Reward(RewardType.Upfront, well, 2, 20);
        Assert.That(game.Stock(Coins), Is.Zero);

        game.Execute(new PlayerRewardUpfrontNotification { ParentItem = well });
        game.Execute(new PlayerRewardUpfrontNotification { ParentItem = well });
        Assert.That(game.Stock(Coins), Is.EqualTo(20));
    }

    /// <summary>
    /// The lookup can give null and the ! merely silences the compiler, so the ids passed here have
    /// to exist in the content above.
    /// </summary>
    private void Reward(RewardType type, RootItem? parent, float factor, params uint[] rewards) => game.Execute(
        new PlayerRewardsNotification
        {
            RewardDefinitions = [.. rewards.Select(id => game.Content.Rewards[id]!)],
            RewardType = type,
            ParentItem = parent,
            Factor = factor,
        });
}
