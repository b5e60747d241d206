/*
 * Checks the smaller proxies and the model rules beside them, each test in a world holding only
 * the content it needs. Connect gives a proxy the recording view of that world, so TakeSent shows
 * what the proxy told. Orders, quest dependencies and campaigns are asked directly for their state
 * while the test adds the missing pieces one by one.
 */
using Common.Mvc;

namespace Vorn.Model.Tests;

/// <summary>What the views hear of playfields, quests, orders, timers and figures.</summary>
public class ProxyTest
{
    [Test]
    public void TheFocusListIsHandedOutAsItWas()
    {
        var world = new TestWorld((15, """[{"i":1}]"""), (17, """[{"i":17}]"""), (21, """[{"i":21}]"""));
        var proxy = world.Connect(new PlayfieldProxy());
        var playfield = world.Create<PlayfieldItem>(17);
        proxy.SetActivePlayfield(playfield);
        // Activating the same playfield again must stay silent, hence exactly one notification
        // below.
        proxy.SetActivePlayfield(playfield);
        Assert.That(world.TakeSent(), Has.Exactly(1).TypeOf<PlayfieldActiveChangedNotification>());

        RootItem zone = world.Create<PlayfieldZoneItem>(21);
        RootItem hut = world.Create<TileObjectItem>(1);
        proxy.SetFocusList([zone, hut]);
        // The hut is now in the list twice, and both entries are kept. Removing it once takes away
        // a single entry, which leaves zone and hut.
        proxy.AddFocusListItems([hut]);
        Assert.That(proxy.GetFocusList<TileObjectItem>(), Is.EqualTo([hut, hut]));
        proxy.RemoveFocusListItems([hut]);
        Assert.That(proxy.GetFocusList<RootItem>(), Is.EqualTo([zone, hut]));
        proxy.ClearFocusList();
        // Set, add, remove and clear find 0, 2, 3 and 2 entries. The counts are read only after
        // the list was cleared, so a notification sharing a list that is emptied later would show
        // 0 here.
        Assert.That(
            world.TakeSent().OfType<PlayfieldFocusListChangedNotification>().Select(sent => sent.PreviousFocusList.Count),
            Is.EqualTo([0, 2, 3, 2]));
    }

    [Test]
    public void TheDefinitionsCanStandInTheModelByThemselves()
    {
        var (world, mvc) = (new TestWorld(), new MvcHandler());
        mvc.Model.RegisterProxy(new DefinitionProxy(world.Content));
        Assert.That(mvc.Model.RequireProxy<DefinitionProxy>().DefinitionManager, Is.SameAs(world.Content));
    }

    [Test]
    public void ViewStatesAreToldWithTheStateBefore()
    {
        var world = new TestWorld((39, """[{"i":1,"P163":[2]},{"i":2}]"""));
        var proxy = world.Connect(new QuestProxy());
        var quest = world.Create<QuestItem>(2);
        proxy.SetViewState(quest, QuestViewState.Running);
        // Unlike the active playfield, a view state that stays the same is told again, with
        // Running as its own predecessor.
        proxy.SetViewState(quest, QuestViewState.Running);
        Assert.That(
            world.TakeSent().OfType<QuestViewStateChangedNotification>().Select(sent => sent.PreviousViewState),
            Is.EqualTo([QuestViewState.Undefined, QuestViewState.Running]));

        world.Player.Commit();
        // Quest 1 names quest 2 as its dependency through P163. That quest 2 exists is not enough;
        // its finish time must be set, and this is seen without a further commit.
        var later = world.Content.Quests[1]!;
        Assert.That(later.HasFinishedDependencies(world.Items), Is.False);
        quest.QuestTimeFinished = 1;
        Assert.That(later.HasFinishedDependencies(world.Items), Is.True);
    }

    [Test]
    public void AnOrderIsSetUpWhenItsLinesAndTimesAreThere()
    {
        var world = new TestWorld((58, """[{"i":1}]"""), (59, """[{"i":2}]"""));
        var order = world.Create<DemandItem>(1);
        // An order without lines counts as fully executed, because no line is left open. Callers
        // need IsSetup to tell it from a finished one.
        Assert.That((order.IsSetup(), order.AllOffersExecuted()), Is.EqualTo((false, true)));

        var line = world.Create<DemandOfferItem>(2);
        line.DemandOfferOfferItem = new();
        order.DemandOffers.TryAdd(line);
        Assert.That(order.IsSetup(), Is.False);
        order.DemandTimeStart = 1;
        Assert.That((order.IsSetup(), order.AllOffersExecuted()), Is.EqualTo((true, false)));
    }

    /// <summary>
    /// Durations are seconds, rounded to whole milliseconds of 10,000 ticks each. 1.5 gives 1500 ms
    /// or 15,000,000 ticks, 0.4 ms rounds to 0, and 0.6 ms rounds to 1 ms.
    /// </summary>
    [TestCase(1.5f, 15_000_000)]
    [TestCase(0.0004f, 0)]
    [TestCase(0.0006f, 10_000)]
    public void TimersCountMilliseconds(float duration, long ticks)
    {
        var world = new TestWorld((61, """[{"i":1}]"""));
        var timer = world.Create<TimerItem>(1);
        long seen = 0;
        world.Connect(new TimerProxy()).SetStartTime(timer, duration, 1000, started => seen = started.TimerTimeFinish);

        Assert.That(seen, Is.EqualTo(1000 + ticks));
        Assert.That(world.TakeSent().Single(), Is.TypeOf<TimerStartedNotification>());
    }

    [Test]
    public void CampaignsRunWhileTheirItemAndRequirementsLast()
    {
        // Campaign 1 depends on requirement 9, which allows at most 0 quests. The requirement
        // holds from the start, so the first answer is false only because the campaign's item is
        // missing. Quest 3 later raises the count to 1 and ends the campaign, even before a
        // commit.
        var world = new TestWorld((10, """[{"i":9,"P112":[39],"P126":0}]"""), (39, """[{"i":3}]"""), (55, """[{"i":1,"P15":[9]}]"""));
        var campaign = world.Content.Campaigns[1]!;
        Assert.That(campaign.IsRunning(world.Items), Is.False);

        world.Create<CampaignFloatingItem>(1);
        world.Player.Commit();
        Assert.That(campaign.IsRunning(world.Items), Is.True);
        world.Create<QuestItem>(3);
        Assert.That(campaign.IsRunning(world.Items), Is.False);
    }
}
