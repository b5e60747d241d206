/*
 * Tests the life of a quest from its offer or booking to reward, refusal, expiry or repetition.
 * Begin books a quest, Fire passes on the player's decision, and Wait moves the clock and gives
 * the quest's rules their turn; the tests then read the view state, the result and the stock.
 * Player events and task offers take effect before Execute returns, while collected wood, delays
 * and deadlines are noticed in a frame.
 */
namespace Vorn.Controller.Tests;

public class StoryQuestTest
{
    private const uint Wood = 1, Coins = 2, Gems = 3;

    /// <summary>
    /// Rewards 20 and 21 pay 10 coins, 22 and 23 one gem, so the stock tells which of them were
    /// paid. Task 30 needs 5 wood and pays 10 coins by itself, on top of the quest's own reward.
    /// </summary>
    private readonly TestGame game = new(
        (3, """[{"i":1}, {"i":2}, {"i":3}]"""),
        (8, """
            [{"i":20,"GainDefinitionId":2,"GainAmount":10}, {"i":21,"GainDefinitionId":2,"GainAmount":10,"IsInternal":true},
             {"i":22,"GainDefinitionId":3}, {"i":23,"GainDefinitionId":3,"IsInternal":true}]
            """),
        (10, """[{"i":70,"f":40,"ObserveGroupIds":[39],"ObservePropertyId":194,"ObserveMinimumAmount":0,"ObserveMaximumAmount":2}]"""),
        (14, """[{"i":80,"OfferedDefinitionId":2,"OfferOwnerDefinitionsIds":[33]}, {"i":81,"OfferedDefinitionId":40}]"""),
        (39, """
            [{"i":40,"f":"QuestStory","AwaitsConfirmation":true,"QuestObserveTasksIds":[30],"QuestSuccessRewardsIds":[20],
             "QuestFailureRewardsIds":[22],"QuestFirstStartRewardsIds":[22]},
             {"i":41,"f":"QuestNpc","QuestStartDelay":60,"QuestTimeDuration":100,"QuestObserveTasksIds":[30],"QuestSuccessRewardsIds":[21],
             "QuestFailureRewardsIds":[23]},
             {"i":42,"f":"QuestStory","QuestFinishedDependenciesIds":[41]},
             {"i":43,"f":"QuestStory","QuestLoops":2,"QuestStartDelay":60,"QuestObserveTasksIds":[31,32],"QuestSuccessRewardsIds":[21]},
             {"i":44,"f":"QuestStory","QuestObserveTasksIds":[33]},
             {"i":45,"f":"QuestStory","AwaitsConfirmation":true,"QuestObserveTasksIds":[33,30]},
             {"i":46,"f":"QuestNpc","RequirementsIds":[70],"QuestObserveTasksIds":[30]}]
            """),
        (40, """
            [{"i":30,"f":"TaskRequired","ObserveDefinitionsIds":[1],"ObserveMinimumAmount":5,"FinishRewardsIds":[21]},
             {"i":31,"f":"TaskOptional","ObserveDefinitionsIds":[1],"ObserveMinimumAmount":99},
             {"i":32,"ObserveDefinitionsIds":[1]},
             {"i":33,"f":"TaskOffer","ObserveDefinitionsIds":[1]}]
            """));

    [Test]
    public void AnOfferedQuestGetsItsRules()
    {
        QuestItem? quest = null;
        // Offer 81 gives quest 40, which awaits confirmation. Its state must be right as soon as
        // the callback has delivered it, with no frame in between.
        game.Execute(new QuestOfferExecuteNotification { OfferItem = game.Offer(81), Callback = (_, quests) => quest = quests.Single() });
        Assert.That(quest!.ViewState, Is.EqualTo(QuestViewState.Unaccepted));
    }

    [Test]
    public void ThePlayerAcceptsAndTakesTheReward()
    {
        var quest = Begin(40);
        Assert.That(quest.ViewState, Is.EqualTo(QuestViewState.Unaccepted));
        // Enough wood for task 30, but a quest that is not accepted does not finish its tasks.
        game.Book(Wood, 5);
        game.Wait(1);
        Assert.That(quest.FinishedTaskIds, Is.Empty, "not accepted yet");

        Fire(quest, new ApplyEvent());
        Assert.That(game.Stock(Gems), Is.EqualTo(1), "for the start");
        game.Wait(1);
        Assert.That((quest.ViewState, game.Stock(Coins)), Is.EqualTo((QuestViewState.Yield, 10)), "for the task");
        game.Wait(1000);
        Assert.That(quest.QuestTimeFinished, Is.Zero, "the reward waits");

        // The event that accepted the quest now collects its reward, because the quest has reached
        // Yield. This adds 10 coins to the 10 from the task.
        Fire(quest, new ApplyEvent());
        Assert.That((quest.QuestTimeFinished, game.Stock(Coins)), Is.EqualTo((game.Now, 20)));
        game.Scores.Clear();
        game.Wait(1);
        Fire(quest, new ApplyEvent());
        Assert.That((quest.ViewState, game.Stock(Coins)), Is.EqualTo((QuestViewState.Completed, 20)));
        Assert.That(game.Scores, Is.EqualTo([ProgressScoreWeight.Normal]), "the rules have ended once");
    }

    [Test]
    public void ADeclinedQuestStaysDeclined()
    {
        var quest = Begin(40);
        Fire(quest, new CancelEvent());
        game.Wait(1);
        Fire(quest, new ApplyEvent());
        Assert.That((quest.ViewState, quest.IsAccepted()), Is.EqualTo((QuestViewState.Declined, false)));
    }

    /// <summary>
    /// A delay of 60 and a duration of 100 put the end at 160 seconds. At exactly 160 the quest is
    /// still open. At 161 it has failed, unless the wood is there, since the tasks are checked
    /// first even when one long frame jumps past the end.
    /// </summary>
    [TestCase(160, 5, true)]
    [TestCase(160, 0, null)]
    [TestCase(161, 5, true)]
    [TestCase(161, 0, false)]
    public void TasksAreAskedBeforeTheDeadline(int seconds, int wood, bool? result)
    {
        var (quest, next) = (Begin(41), Begin(42));
        game.Wait();
        Assert.That((quest.ViewState, next.ViewState), Is.EqualTo((QuestViewState.Waiting, QuestViewState.NotAvailable)));
        game.Book(Wood, wood);
        game.Wait(seconds);
        Assert.That(quest.QuestResult, Is.EqualTo(result));
        if (result is null)
            return;

        // What nobody sees is paid without asking. The quest ended when it had to, not when somebody noticed.
        Assert.That(quest.QuestTimeFinished, Is.EqualTo(GameTime.AddSeconds(TestGame.Start, 160)));
        // Success pays 10 coins for the task and 10 for the quest; failure pays one gem.
        Assert.That((game.Stock(Coins), game.Stock(Gems)), Is.EqualTo(result == true ? (20, 0) : (0, 1)));
        // Quest 42 depends on 41 being finished, not on its success, so it ends after either
        // result.
        game.Wait(1);
        game.Wait(1);
        Assert.That(next.QuestTimeFinished, Is.GreaterThan(0), "nothing to do, so it is done");
    }

    [Test]
    public void ALoopHasItsNumberOfFurtherRuns()
    {
        var quest = Begin(43);
        // QuestLoops of 2 means two runs after the first, so three in all at 10 coins each. Nine
        // frames are more than they need, so a fourth run would show. No wood is booked: the
        // optional task 31 stays unmet and does not hold the quest up.
        for (int run = 0; run < 9; run++)
            game.Wait(60);

        Assert.That((quest.QuestFinishedCount, game.Stock(Coins)), Is.EqualTo((3, 30)));
        Assert.That(quest.ViewState, Is.EqualTo(QuestViewState.Completed));
    }

    [Test]
    public void ATaskEndsWithItsOffer()
    {
        var quest = Begin(44);
        game.Wait(1);
        Assert.That(quest.ViewState, Is.EqualTo(QuestViewState.Running));

        OfferItem? offer = null;
        game.Execute(new OfferCreateSingleNotification
        {
            Definition = game.Content.Offers[80]!,
            Callback = created => offer = created,
        });
        // Offer 80 names task 33 as its owner, so the order is refused while it carries task 30,
        // and no coin is booked.
        var order = new QuestTaskOfferExecuteNotification
        {
            OfferItem = offer!,
            ParentQuestItem = quest,
            TaskDefinition = game.Content.Tasks[30]!,
        };
        Assert.That(
            () => game.Execute(order),
            Throws.TypeOf<QuestModuleException>().With.Message.EqualTo(
                "Executing task offer failed: Given offer(80) is not owned by task(30)."));
        Assert.That(game.Stock(Coins), Is.Zero);

        order.TaskDefinition = game.Content.Tasks[33]!;
        game.Execute(order);
        Assert.That((game.Stock(Coins), quest.QuestResult), Is.EqualTo((1, true)));
    }

    [Test]
    public void ADeliveryIsMadeOnlyWhileItsTaskCanFinish()
    {
        // Task 30 gets no wood and keeps the quest running, so the third delivery is stopped by
        // its finished task and not by the end of the quest.
        var quest = Begin(45);
        Assert.That(Deliver(), Is.Zero, "not accepted");
        Fire(quest, new ApplyEvent());
        Assert.That(Deliver(), Is.EqualTo(1), "accepted in this very frame");
        Assert.That(Deliver(), Is.EqualTo(1), "finished already");

        // Returns the whole stock, not what this delivery added: a second 1 means that nothing
        // more was given.
        long Deliver()
        {
            game.Execute(new QuestTaskOfferExecuteNotification
            {
                OfferItem = game.Offer(80),
                ParentQuestItem = quest,
                TaskDefinition = game.Content.Tasks[33]!,
            });
            return game.Stock(Coins);
        }
    }

    [Test]
    public void AConditionMayCountItsOwnQuestAmongTheRunningOnes()
    {
        // Requirement 70 allows up to 2 quests, and quest 46 is one of them itself. With 44 and 41
        // there are three, although 41 is still in its start delay.
        var quest = Begin(46);
        game.Wait(1);
        Assert.That(quest.ViewState, Is.EqualTo(QuestViewState.Running));
        Begin(44);
        Begin(41);
        game.Wait(1);
        Assert.That(quest.ViewState, Is.EqualTo(QuestViewState.NotAvailable), "three are one too many");
    }

    [Test]
    public void AQuestOfAPromotionRunsAtOnceAndNoLongerThanThePromotion()
    {
        game.Execute(new QuestSetupBehavioursNotification());
        game.Player.TransactionManager.Append("promotion", """[{"td":40,"ta":1,"ti":0}]""", 1);
        game.Execute(new PlayerHandleTransactionsNotification
        {
            TransactionGroup = "promotion",
            ExpirationTick = GameTime.AddSeconds(game.Now, 60),
        });
        var quest = game.Items.Quests.Single();
        Assert.That(quest.ViewState, Is.EqualTo(QuestViewState.Unaccepted));
        Fire(quest, new ApplyEvent());

        // One second past the end of the promotion. The 5 wood booked afterwards would complete
        // task 30 and pay 10 coins if the quest were still alive.
        game.Wait(61);
        game.Wait(1);
        game.Book(Wood, 5);
        game.Wait(1);
        Assert.That((quest.IsArchived(), game.Stock(Coins)), Is.EqualTo((true, 0)));
    }

    private QuestItem Begin(uint definitionId)
    {
        // The item is looked up by its definition after the booking. If none was made, the test
        // fails where it first uses the null.
        var definition = game.Content.Quests[definitionId]!;
        game.Execute(new QuestBookNotification { QuestDefinition = definition });
        return game.Items.Quests.GetEntryByDefinition(definition)!;
    }

    private void Fire(QuestItem quest, IBehaviourTreeEvent treeEvent) => game.Execute(
        new BehaviourFireEventRegisteredNotification { BehaviourActor = quest, BehaviourTreeEvent = treeEvent });
}
