using static Vorn.Controller.Tests.FieldSteps;

namespace Vorn.Controller.Tests;

public class HarvestTest
{
    private const uint House = 1, Field = 2, Patch = 3, Plant = 4, Workshop = 5, OldWorkshop = 6, Cave = 7;
    private const uint Repair = 9275, Breakdowns = 9283, Bread = 51, Cake = 52, Dung = 14;

    // A house yields 10 coins in 1000 seconds, a workshop bread in 100 and cake in 200. A repair takes an hour and gives
    // 1 dung; with 5 gems it is done at once.
    private static readonly (uint, string)[] content =
    [
        (3, """[{"i":12},{"i":13},{"i":14},{"i":9283}]"""),
        (5, """[{"i":3,"f":"IdleBuildingPatch"}]"""),
        (8, """
            [{"i":20,"GainDefinitionId":12,"GainAmount":10},{"i":21,"GainDefinitionId":14},{"i":22,"GainDefinitionId":12,"GainAmount":100}]
            """),
        (9, """[{"i":30,"FeeDefinitionId":13,"FeeAmount":5}]"""),
        (14, """
            [{"i":50,"f":"OfferConstruct","OfferedDefinitionId":3,"OfferOwnerDefinitionsIds":[4]},
             {"i":51,"f":"OfferProduce","OfferOwnerDefinitionsIds":[5]},
            {"i":52,"f":"OfferProduce","OfferOwnerDefinitionsIds":[6]},{"i":53,"f":"OfferRepair","OfferOwnerDefinitionsIds":[5]},
            {"i":54,"f":"OfferProduce","OfferOwnerDefinitionsIds":[7]},
            {"i":55,"f":"OfferConstruct","OfferedDefinitionId":5,"OfferOwnerDefinitionsIds":[6]},
            {"i":9275,"f":"OfferRepair","OfferChargeDefinitionsIds":[30]}]
            """),
        Playfields,
        Ground,
        (53, """
            [{"i":1,"f":"HarvestBuildingSoftcurrency","ProduceTimeDuration":1000,"ProduceRewardsIds":[20],"RepairStartRewardsIds":[21],
             "RepairTimeDuration":3600},
            {"i":2,"f":"HarvestBuildingPlants","ProduceTimeDuration":60,"ProduceRewardsIds":[20]},
            {"i":4,"f":"HarvestBuildingPlantDecay","ProduceTimeDuration":100,"ProduceRewardsIds":[20]},
            {"i":5,"f":"HarvestBuildingCrafting","ProduceTimeDuration":100,"ProduceRewardsIds":[20]},
            {"i":6,"f":"HarvestBuildingCrafting","ProduceTimeDuration":200,"ProduceRewardsIds":[22]},
            {"i":7,"f":"HarvestBuildingMonster","ProduceTimeDuration":1000,"ProduceRewardsIds":[20]}]
            """),
    ];

    private readonly TestGame game = new(content);

    [Test]
    public void PaysForThePartOfTheCycleThatHasPassed()
    {
        var house = game.Place<HarvestBuildingItem>(House);
        game.Wait(699);
        Tap(house);
        Assert.That((house.ViewState, game.Stock(Coins)), Is.EqualTo((TileObjectViewState.Producing, 0)));

        game.Wait(1);
        Assert.That(house.ViewState, Is.EqualTo(TileObjectViewState.WaitForHarvestHalf));
        Tap(house);
        Tap(house);
        Assert.That((house.ProducePartialRewardedCount, game.Stock(Coins)), Is.EqualTo((1, 7)));
        Assert.That(house.ProduceTimeFinish, Is.EqualTo(GameTime.AddSeconds(TestGame.Start, 1700)));
    }

    [Test]
    public void AnUpgradeMayGoOnWithTheRunningCycle()
    {
        var old = game.Place<HarvestBuildingItem>(House);
        game.Wait(300);
        var (heir, stranger) = (game.Book<HarvestBuildingItem>(Field), game.Book<HarvestBuildingItem>(Field));
        heir.UpgradeFromItems.TryAdd(old);
        var rules = new Resuming { Controller = game.Mvc.Controller };
        rules.Tick(game.Mvc, heir, null);
        rules.Tick(game.Mvc, stranger, null);
        Assert.That((heir.ProduceTimeStart, heir.ProduceTimeFinish), Is.EqualTo((TestGame.Start, old.ProduceTimeFinish)));
        Assert.That(stranger.ProduceTimeFinish, Is.EqualTo(GameTime.AddSeconds(game.Now, 60)));
    }

    [Test]
    public void AnAbsenceYieldsOneFullCycle()
    {
        var field = game.Place<HarvestBuildingItem>(Field);
        game.Wait(30);
        Tap(field);
        Assert.That(game.Stock(Coins), Is.Zero, "fields are harvested when they are ripe");

        game.Wait(14 * 86400);
        Assert.That(field.ViewState, Is.EqualTo(TileObjectViewState.WaitForHarvestFull));
        Tap(field);
        Assert.That((field.ProduceRewardedCount, game.Stock(Coins)), Is.EqualTo((1, 10)));
        Assert.That(field.ViewState, Is.EqualTo(TileObjectViewState.Producing));
    }

    [Test]
    public void ABoostCountsOnlyBeforeTheEnd()
    {
        var field = game.Place<HarvestBuildingItem>(Field);
        game.Wait();
        game.Fire(field, new BoostEvent { BoostFactor = 20, Type = BoostEvent.BoostType.Seconds });
        Assert.That(field.ProduceTimeFinish, Is.EqualTo(GameTime.AddSeconds(game.Now, 40)));
        game.Wait(40);
        game.Fire(field, new BoostEvent());
        Assert.That(field.ProduceBoostedCount, Is.EqualTo(1));
    }

    [Test]
    public void BreaksAtTheEighthHarvestAtTheEarliestAndAtTheTwentyFourthAtTheLatest()
    {
        for (int round = 0; round < 100; round++)
        {
            var house = game.Place<HarvestBuildingItem>(House);
            int harvests = 0;
            while (house.ViewState != TileObjectViewState.WaitForRepair)
            {
                game.Wait(1000);
                Tap(house);
                harvests++;
            }

            Assert.That(harvests, Is.InRange(8, 24));
            Assert.That(game.Stock(Breakdowns), Is.EqualTo(round + 1));
            game.Execute(new PlayfieldTileObjectRemoveNotification { TileObjectItem = house });
        }
    }

    [TestCase(Field, 60)]
    [TestCase(Cave, 1000)]
    public void ShortCyclesAndMonstersNeverBreak(uint definition, int cycle)
    {
        var building = game.Place<HarvestBuildingItem>(definition);
        for (int harvest = 0; harvest < 30; harvest++)
        {
            game.Wait(cycle);
            Tap(building);
        }

        Assert.That((game.Stock(Coins), game.Stock(Breakdowns)), Is.EqualTo((300, 0)));
    }

    [Test]
    public void ARepairTakesTimeAndProductionGoesOnFromItsEnd()
    {
        var house = BreakDown();
        game.Wait(100);
        Tap(house);
        Assert.That((house.ViewState, game.Stock(Dung)), Is.EqualTo((TileObjectViewState.Repairing, 1)));
        game.Fire(house, new BoostEvent { BoostFactor = 0.5f });
        long end = GameTime.AddSeconds(game.Now, 1800);

        game.Wait(1900);
        Assert.That((house.RepairTimeFinishedCount, house.ProduceTimeStart), Is.EqualTo((1, end)));
        game.Wait();
        Assert.That(house.ViewState, Is.EqualTo(TileObjectViewState.Producing));
    }

    [Test]
    public void AnAutomaticRepairIsPaidAtOnce()
    {
        game.Book(13, 5);
        var house = BreakDown();
        Assert.That((game.Stock(13), game.Stock(Breakdowns), game.Stock(Dung)), Is.EqualTo((0, 1, 1)));
        long broken = game.Now;
        game.Wait(10);
        Assert.That((house.RepairTimeFinishedCount, house.ProduceTimeStart), Is.EqualTo((1, broken)));
    }

    [Test]
    public void WithoutAnAutomaticRepairInTheContentNothingIsHarvestedTwice()
    {
        var poor = new TestGame([.. content.Where(file => file.Item1 != 14)]);
        var house = poor.Place<HarvestBuildingItem>(House);
        house.ProduceRewardedSinceRepairCount = 23;
        poor.Wait(1000);
        poor.Fire(house, new ApplyEvent());
        poor.Fire(house, new ApplyEvent());
        Assert.That((house.ViewState, poor.Stock(Coins)), Is.EqualTo((TileObjectViewState.Repairing, 10)));
    }

    [TestCase("""{"P75":1}""", TileObjectViewState.WaitForRepair)]
    [TestCase("""{"P75":1,"P76":1}""", TileObjectViewState.WaitForHarvestFull)]
    public void ABuildingOfANewWorldStandsFinished(string json, TileObjectViewState viewState)
    {
        var house = game.Book<HarvestBuildingItem>(House);
        game.Player.MergeWithJson(house, json);
        game.Move(house, 5, 5, game.Playfield());
        game.Wait();
        Assert.That(house.ViewState, Is.EqualTo(viewState));
    }

    [Test]
    public void ACancelledDemolitionStartsACycleAfresh()
    {
        var house = game.Place<HarvestBuildingItem>(House);
        game.Wait(900);
        game.Fire(house, new RemoveEvent());
        game.Fire(house, new RemoveEvent());
        Assert.That(house.ProduceTimeStart, Is.EqualTo(game.Now));
    }

    [Test]
    public void APlantLeavesItsPatch()
    {
        var patch = game.Place<TileObjectItem>(Patch);
        var plant = game.Book<HarvestBuildingItem>(Plant);
        plant.UpgradeFromItems.TryAdd(patch);
        game.Execute(new PlayfieldTileObjectRemoveNotification { TileObjectItem = patch });
        game.Move(plant, 5, 5, game.Playfield());

        game.Wait(70);
        Tap(plant);
        var left = (TileObjectItem)game.Playfield().PersistentStock.Single();
        Assert.That((left.DefinitionId, left.ViewState, game.Stock(Coins)), Is.EqualTo((Patch, TileObjectViewState.Idle, 7)));
        Tap(plant);
        Assert.That(game.Stock(Coins), Is.EqualTo(7));
    }

    [Test]
    public void AWorkshopProducesToOrderAlsoWhatItsPredecessorMade()
    {
        var old = game.Place<HarvestBuildingItem>(OldWorkshop);
        game.Execute(new PlayfieldTileObjectRemoveNotification { TileObjectItem = old });
        var workshop = game.Book<HarvestBuildingItem>(Workshop);
        workshop.UpgradeFromItems.TryAdd(old);
        game.Move(workshop, 5, 5, game.Playfield());
        game.Wait(1000);
        Assert.That(workshop.ViewState, Is.EqualTo(TileObjectViewState.Idle));

        game.Fire(workshop, new EditEnterEvent());
        Assert.That(() => Order(Cake, old), Throws.TypeOf<PlayfieldModuleException>(), "it is being moved");
        game.Fire(workshop, new EditExitEvent());

        Order(Cake, old);
        Assert.That(() => Order(Bread, null), Throws.TypeOf<PlayfieldModuleException>(), "one after the other");
        game.Wait(100);
        Assert.That(workshop.ViewState, Is.EqualTo(TileObjectViewState.Producing));
        game.Wait(100);
        Tap(workshop);
        Assert.That((workshop.ViewState, game.Stock(Coins)), Is.EqualTo((TileObjectViewState.Idle, 100)));

        Order(Bread, null);
        game.Wait(100);
        Tap(workshop);
        Assert.That(game.Stock(Coins), Is.EqualTo(110));

        Assert.That(() => Order(53, null), Throws.TypeOf<PlayfieldModuleException>().With.Message
            .EqualTo("HarvestBuilding ProduceOffer failed: OfferItem has wrong family(OfferRepair)."));
        Assert.That(() => Order(54, null), Throws.TypeOf<PlayfieldModuleException>().With.Message.Contains("not valid"));

        void Order(uint offer, HarvestBuildingItem? producer) => game.Execute(
            new PlayfieldHarvestBuildingExecuteProduceOfferNotification
            {
                OfferItem = game.Offer(offer),
                OfferHarvestBuildingItem = producer,
                ParentHarvestBuildingItem = workshop,
            });
    }

    [Test]
    public void AnUpgradedWorkshopFinishesTheOrderOfTheOldOne()
    {
        var old = game.Place<HarvestBuildingItem>(OldWorkshop);
        game.Wait();
        game.Fire(old, new PlayfieldStartProductionEvent(old));
        game.Wait(50);
        game.Replace(game.Offer(55), old);
        var workshop = (HarvestBuildingItem)game.Playfield().PersistentStock.Single();
        game.Wait();
        game.Wait(149);
        Assert.That(workshop.ViewState, Is.EqualTo(TileObjectViewState.Producing));

        game.Wait(1);
        Tap(workshop);
        Assert.That((workshop.ViewState, game.Stock(Coins)), Is.EqualTo((TileObjectViewState.Idle, 100)), "cake, not bread");
    }

    private void Tap(HarvestBuildingItem building) => game.Fire(building, new ApplyEvent());

    private HarvestBuildingItem BreakDown()
    {
        var house = game.Place<HarvestBuildingItem>(House);
        house.ProduceRewardedSinceRepairCount = 23;
        game.Wait(1000);
        Tap(house);
        return house;
    }

    private sealed class Resuming : HarvestBuildingBehaviourBase
    {
        protected override Common.Tree.Composite<TileObjectBehaviourContext> GetComposite() =>
            AllOf(ProduceResumeDecoratorContinue(context => context.CurrentTick));
    }
}
