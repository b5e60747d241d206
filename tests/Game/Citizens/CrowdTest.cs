/*
 * Watches the people in the streets of a town: how many there are, how they walk and what becomes
 * of them when streets change. The game starts at level 1 with nobody about, and Reach raises the
 * level to fill the streets. The tests step the game in small frames and compare each figure with
 * its state before the step, using IsPaved to tell street from grass. The last test drives a
 * behaviour tree of its own, Doorkeeper, against the game's mediator.
 */
using Common.Math;
using Common.Tree;

namespace Tormelin.Tests;

public sealed class CrowdTest : IDisposable
{
    private readonly HeadlessGame game = Town.Start(level: 1);

    private List<CharacterDisplayObject> Crowd => game.Seen<CharacterDisplayObject>();

    public void Dispose() => game.Dispose();

    [Test]
    public void TheCrowdFollowsLevelAndSatisfaction()
    {
        Assert.That(Crowd, Is.Empty);
        // The joy falls and rises again at level 30, so the crowd has to shrink as well as grow.
        // The expected numbers come from CrowdSize, so a new formula there needs no change here.
        foreach (var (level, joy) in new[] { (2, 100), (30, 100), (30, 50), (30, 100) })
        {
            game.SetStock("meter_worldlevel", level);
            game.SetStock("joy", joy);
            game.Run(2);
            Assert.That(Crowd, Has.Count.EqualTo(CrowdSize.Get(ScenicConfig.SystemPerformance, level, joy)), $"level {level}, joy {joy}");
        }

        Assert.That(Crowd.DistinctBy(figure => figure.Object.Name).Count(), Is.EqualTo(10), "every kind is there");
    }

    [Test]
    public void PeopleLookWhereTheyGoAndRestNowAndThen()
    {
        Reach(level: 30);
        game.SetStock("timber", 0);
        HashSet<string> seen = [];
        int stepsOnTheSpot = 0;
        for (int i = 0; i < 600; i++)
        {
            // The values are copied before the step because the figures themselves change with it.
            var before = Crowd.ToDictionary(
                figure => figure, figure => (figure.Position, Clip: figure.Clip(), figure.Transform.LocalScale));
            game.Step(0.05f);
            foreach (var (figure, was) in before)
            {
                // At a corner the step belongs to the old direction.
                if (figure.Clip() is not { } clip || clip != was.Clip || figure.Transform.LocalScale != was.LocalScale)
                    continue;

                var step = figure.Position - was.Position;
                // The last step of a way ends at its node, and may be next to nothing.
                if (step.GetLength() < 0.0001f && clip.StartsWith("walk", StringComparison.Ordinal))
                {
                    stepsOnTheSpot++;
                    continue;
                }

                // Turns a step into a text of directions, picture and mirroring: a step of (0.04,
                // 0) with a front picture and scale -1 gives "1 0 front -1". Rounding to four
                // decimals keeps tiny drifts from counting as a direction.
                seen.Add($"{Math.Sign(MathF.Round(step.X, 4))} {Math.Sign(MathF.Round(step.Z, 4))} "
                    + (clip.StartsWith("idle", StringComparison.Ordinal) ? "idle" : $"{clip.Split('_')[1]} {was.LocalScale.X}"));
            }
        }

        Assert.That(stepsOnTheSpot, Is.LessThan(10));
        // Exactly these five may occur. A diagonal step, or walking with the wrong picture, would
        // add a sixth.
        Assert.That(seen, Is.EquivalentTo((string[])["0 0 idle", "1 0 front -1", "-1 0 back -1", "0 1 back 1", "0 -1 front 1"]));
    }

    [Test]
    public void NobodyLeavesTheStreetsOrJumpsWhileTheyAreLaidMovedAndTornUp()
    {
        Reach(level: 30);
        // A fixed seed repeats the same changes in each run, so a failure can be found again by
        // its number.
        var random = new Random(5);
        var path = game.Definition<TileObjectDefinition>("path01");
        game.SetStock("coins", 1000);
        Dictionary<CharacterDisplayObject, int> framesOnGrass = [];
        for (int change = 0; change < 36; change++)
        {
            var streets = game.World.Streets.GetSnapshot();
            var street = streets[random.Next(streets.Length)];
            // Looks for a free tile next to a street, trying the streets in random order. First
            // throws if no street has room beside it.
            var (x, z) = streets.OrderBy(_ => random.Next()).Select(other => (X: other.PositionTileX + 1, Z: other.PositionTileZ))
                .First(tile => path.CheckIsTileObjectPlaceableAndCompleteInside(game.World.Playfields.First!, tile.X, tile.Z));
            // The remainder chooses the change: 0 tears up a street, 1 moves one, 2 lays a new one
            // on the free tile. The 36 changes hold 12 of each, which is why the number of streets
            // is the same at the end.
            if (change % 3 == 0)
                game.Fire(street, new RemoveEvent());
            else
                game.Move(change % 3 == 1 ? street : game.Build("path01"), x, z);

            for (int frame = 0; frame < 40; frame++)
            {
                var before = Crowd.ToDictionary(figure => figure, figure => (figure.Position, figure.Alpha));
                game.Step(0.05f);
                foreach (var (figure, was) in before)
                {
                    // Only a figure that was invisible before the step may turn up somewhere else.
                    Assert.That((figure.Position - was.Position).GetLength() < 0.05f || was.Alpha == 0, $"a jump in change {change}");
                    // Counts frames in a row off the streets and starts again at 0 on pavement. At
                    // most 11 frames of 0.05 seconds are allowed, 0.55 seconds.
                    framesOnGrass[figure] = IsPaved(figure.Position) ? 0 : framesOnGrass.GetValueOrDefault(figure) + 1;
                    Assert.That(framesOnGrass[figure], Is.LessThan(12), $"longer on the grass than it takes to fade, in change {change}");
                }
            }
        }

        Assert.That(game.World.Streets.Count, Is.EqualTo(53), "as many were torn up as laid");
    }

    [TestCase(false)]
    [TestCase(true)]
    public void WithoutAStreetNobodyIsSeenAndNobodyWishesUntilOneIsLaid(bool restarts)
    {
        Reach(level: 2);
        // Kept for the end, where a larger crowd shows that the level reached without streets has
        // taken effect.
        int first = Crowd.Count;
        game.TearUpStreets();
        Reach(level: 30);
        if (restarts)
            game.Restart();
        for (int i = 0; i < 200; i++)
        {
            game.Step(0.25f);
            // Not.Empty is needed because All.Null would also pass for an empty list.
            Assert.That(game.Tasks(), Is.Not.Empty.And.All.Null);
        }

        Assert.That(Crowd, Is.Empty);
        game.SetStock("timber", 0);
        game.LayStreet();
        game.Run(1);
        Assert.That(Crowd, Has.Count.GreaterThan(first));
        Assert.That(Crowd.TrueForAll(figure => IsPaved(figure.Position) && figure.Alpha == 1 && figure.Clip() != null));
    }

    [Test]
    public void AnotherTreeCanLetInAllWhomItHasAskedFor()
    {
        var mediator = game.Game.Mvc.View.Mediator<ScenicCitizenTaskMediator>()!;
        var created = game.Listen<CharacterCreatedNotification>();
        var kind = game.World.Definitions.Characters.GetEntriesByFamily(Family.CharacterPedestrian)[0];
        // The first request belongs to this test and the other two to the mediator, so the tree
        // has one notification to refuse for its owner.
        foreach (object owner in (object[])[this, mediator, mediator])
            game.Execute(new CharacterCreateListNotification { Definitions = [kind], Owner = owner });
        game.Run(0.1);

        // Room for one: the second notification uses it up, and the third has the right owner but
        // comes too late.
        mediator.PendingCitizenItems = 1;
        using var tree = QueuedTreeExecuter.For(new Doorkeeper { Mediator = mediator }.Composite);
        foreach (var notification in created)
            tree.Tick(new NotificationEvent(notification));
        game.Run(1);
        Assert.That(Crowd.Single(), Is.SameAs(game.FigureOf(created[1].CharacterItems[0])));
        Assert.That((mediator.PendingCitizenItems, mediator.GetTasks().Count), Is.EqualTo((0, 1)));
    }

    /// <summary>
    /// Waits a second so that the crowd can follow the new level.
    /// </summary>
    private void Reach(int level)
    {
        game.SetStock("meter_worldlevel", level);
        game.Run(1);
    }

    /// <summary>
    /// A street at tile (10, -16) covers X from 9 to 10 and Z from -16 to -15, so its middle lies
    /// at (9.5, -15.5). The extra 0.001 allows for rounding at the edges.
    /// </summary>
    private bool IsPaved(Vector3F position) => game.World.Streets.Any(street =>
        Math.Abs(street.PositionTileX - 0.5f - position.X) <= 0.501f && Math.Abs(street.PositionTileZ + 0.5f - position.Z) <= 0.501f);

    private sealed class Doorkeeper : CitizenTaskBehaviourBase
    {
        /// <summary>
        /// Both conditions wrap the sequence: citizens must be pending and the notification's owner
        /// must fit before anybody is added. The figure is added first and then told to walk.
        /// </summary>
        public override Composite<object> Composite => HasPendingCitizensDecorator(IsCharacterCreatedNotificationOwnerDecorator(
            new Sequence(AddCreatedCitizensAction(), SendCitizenAddAction(CitizenBehaviours.Walk))));
    }
}
