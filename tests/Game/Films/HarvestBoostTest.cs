using static Tormelin.Tests.FilmPages;
using Result = Tormelin.HarvestRewardBoostVideoMediator.Result;

namespace Tormelin.Tests;

public sealed class HarvestBoostTest
{
    [Test]
    public void FilmsFillTheBoosterAndItsHalfHourEmptiesIt()
    {
        using var game = HeadlessGame.Start(Saturday);
        long gems = game.Stock("gems");
        var booster = OpenBooster(game, 0);
        Assert.That(booster.Has("start"), Is.False);
        for (int film = 1; film <= 4; film++)
        {
            booster.Click("watch");
            game.Window(Film);
            game.Backend.Suspended = true;
            game.Step(301);
            game.Backend.Suspended = false;
            Watch(game);
            Assert.That((booster.Text("points"), booster.Has("increased")), Is.EqualTo(($"+{25 * film} %", true)));
        }

        booster.Click("increased");
        Assert.That((booster.Has("increased"), booster.Has("watch"), game.Stock("gems")), Is.EqualTo((false, false, gems)));
        booster.Click("start");
        game.Skip(TimeSpan.FromMinutes(10.5));
        Assert.That((game.IsOpen(Booster), game.Window(BoosterButton).Text("time")), Is.EqualTo((false, "19 min")));
        game.Skip(TimeSpan.FromMinutes(20));
        Assert.That((game.Stock("boost_points"), game.IsOpen(BoosterButton)), Is.EqualTo((0, true)));
    }

    [Test]
    public void TheButtonStaysForPointsThatOutlastTheWeekendAndTheBoosterEndsWhileNobodyPlays()
    {
        using var game = HeadlessGame.Start(Saturday);
        game.SetStock("boost_points", 50);
        game.Restart(TimeSpan.FromDays(2));
        OpenBooster(game, 50).Click("start");
        game.Restart(TimeSpan.FromDays(-364));
        Assert.That(game.Stock("boost_points"), Is.EqualTo(50), "The clock was ahead.");
        game.Restart(TimeSpan.FromHours(1));
        Pass(game, 2.5);
        Assert.That((game.Stock("boost_points"), game.IsOpen(BoosterButton)), Is.EqualTo((0, false)));
    }

    [Test]
    public void OnlyCoinsArePaidAgainByThePointsAtTheHarvest()
    {
        using var game = HeadlessGame.Start();
        var rewards = game.Facade.DefinitionManager.Rewards.Entries;
        game.SetStock("boost_points", 50);
        var home = (HarvestBuildingItem)game.Build("cottage01");
        game.Run(0.2);
        (long coins, long timber) = (game.Stock("coins"), game.Stock("timber"));
        game.Send(new HarvestBuildingHarvestedNotification
        {
            HarvestBuildingItem = home,
            Factor = 3,
            Rewards =
            [
                rewards.First(reward => reward is { GainDefinitionId: KnownIds.SoftCurrency, GainAmount: 40 }),
                rewards.First(reward => reward.GainDefinitionId == KnownIds.MaterialResource),
            ],
        });
        game.Run(0.3);
        Assert.That(game.Stock("coins"), Is.EqualTo(coins));
        game.SetStock("boost_points", 0);
        game.Run(0.5);
        Assert.That((game.Stock("coins"), game.Stock("timber")), Is.EqualTo((coins + 20, timber)));
    }

    [Test]
    public void AFullBoosterDoublesTheRentOfATappedHome()
    {
        using var game = HeadlessGame.Start();
        var home = TileObjectPages.Stand(game, "cottage01");
        game.Run(1);
        long plain = Rent();
        game.SetStock("boost_points", 100);
        Assert.That(Rent(), Is.Positive.And.EqualTo(2 * plain));

        long Rent()
        {
            game.Skip(TimeSpan.FromMinutes(5));
            game.CloseWindows();
            long before = game.Stock("coins");
            game.Tap(home);
            game.Run(1);
            return game.Stock("coins") - before;
        }
    }

    [Test]
    public void AFilmThatNeverReportsBlocksTheBoosterOnlyForAWhile()
    {
        using var game = HeadlessGame.Start();
        var view = game.Game.Mvc.View;
        view.RemoveObserver(AdvertisementRewardedVideoFinishedNotification.ID, view.Mediator<HarvestRewardBoostVideoMediator>()!);
        List<Result> results = [];
        Play();
        Play();
        game.Step(301);
        Play();
        Assert.That(results, Is.EqualTo([Result.AlreadyRunning]));

        void Play()
        {
            game.Send(new HarvestRewardBoostPlayVideoNotification { Callback = results.Add });
            game.Run(0.5);
            game.CloseWindows();
        }
    }
}
