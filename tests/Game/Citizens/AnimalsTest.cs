/*
 * Watches the dragon, the birds and the farm animals of a headless game as it is stepped by hand.
 * GetRich first provides the level and the stock for what the tests build and buy. BuildAviary and
 * Buy then bring in the birds, and PerchesOf finds the places where they may sit. Positions, clips
 * and sounds are read from the display objects, which are looked up anew because a restart
 * replaces them.
 */
using System.Numerics;
using Common.Math;

namespace Tormelin.Tests;

public sealed class AnimalsTest : IDisposable
{
    private readonly HeadlessGame game = HeadlessGame.Start();

    private List<SpriteBirdBehaviour> Birds => game.Seen<SpriteBirdBehaviour>();

    /// <summary>
    /// Null while no dragon is there; a second dragon would make SingleOrDefault throw.
    /// </summary>
    private TileObjectMonsterDisplayObject? Dragon => game.Seen<TileObjectMonsterDisplayObject>().SingleOrDefault();

    [SetUp]
    public void GetRich()
    {
        foreach (var (good, amount) in new[] { ("level", 11), ("coins", 20000), ("pearls", 20), ("hands", 10) })
            game.SetStock(good, amount);
        // The rise in level gets half a second to bring up its windows before they are closed, or
        // they would be in the way later.
        game.Run(0.5);
        game.CloseWindows();
    }

    public void Dispose() => game.Dispose();

    [TestCase(0)]
    [TestCase(1)]
    public void TheDragonEatsWhileItsNestIsBuiltAndThenWaddlesInsideTheFence(byte rotation)
    {
        var nest = game.Build("dragonnest01");
        game.Move(nest, nest.PositionTileX, nest.PositionTileZ, rotation);
        game.Run(2);
        Assert.That((Dragon!.State, Dragon.Clip()), Is.EqualTo((MonsterState.Feed, "feed")));
        // Searched among inactive objects too, since this one is expected to be switched off and
        // would otherwise not be found.
        Assert.That(Dragon.Object.Parent!.FindBelow("dragonnest01_ready", inactive: true)!.Active, Is.False, "no pearls yet");

        game.Skip(TimeSpan.FromHours(2.1));
        game.Run(1);
        var (dragon, middle) = (Dragon!, Playfield.Middle(nest.PositionTileX - 2, nest.PositionTileZ, 3));
        var seconds = new Dictionary<MonsterState, float>();
        // Counts steps where the movement and the horizontal scale have the same sign. The
        // unmirrored picture, with a positive M11, looks to the left, so a step to the right is
        // one backwards; changes below 0.0001 are ignored.
        int backwards = 0;
        // 420 steps of 0.1 seconds make 42 seconds, of which about 18 must be spent idle.
        for (int i = 0; i < 420; i++)
        {
            float before = dragon.Transform.Position.X;
            game.Step(0.1f);
            var place = dragon.Transform.Position - middle;
            // The way from the middle is turned from screen units into tiles, and the longer of
            // the two axes counts. The dragon may so move in a square that reaches 1.05 tiles to
            // each side.
            var tiles = ScenicConfig.IsometricTransform.ScreenToSpace(new Vector3F(place.X, place.Y, 0));
            Assert.That(Math.Max(Math.Abs(tiles.X), Math.Abs(tiles.Z)), Is.LessThan(1.05f), "tiles from the middle");
            // Its picture looks to the left.
            backwards += (dragon.Transform.Position.X - before) * dragon.Transform.World.M11 > 0.0001f ? 1 : 0;
            seconds[dragon.State] = seconds.GetValueOrDefault(dragon.State) + 0.1f;
        }

        Assert.That(backwards, Is.Zero);
        Assert.That(seconds.Keys, Is.EquivalentTo((MonsterState[])[MonsterState.Walk, MonsterState.Idle]));
        Assert.That(seconds[MonsterState.Idle], Is.EqualTo(18).Within(1));
    }

    [Test]
    public void ASecondClipPlaysWithItsStateAndEndsWithIt()
    {
        game.Build("dragonnest01");
        game.Run(1);
        var (dragon, clips) = (Dragon!, Dragon!.Object.Get<ClipPlayer>()!);
        // The feeding clip serves as the second one because walking and idling do not play it
        // themselves, so it can only come from this setting.
        dragon.IdleSecondaryAnimation = "feed";
        // Walking comes before and after: the clip must neither start early nor run on.
        foreach (var state in (MonsterState[])[MonsterState.Walk, MonsterState.Idle, MonsterState.Walk])
        {
            dragon.ChangeState(state);
            game.Run(0.5);
            Assert.That(clips.IsPlaying("feed"), Is.EqualTo(state == MonsterState.Idle), $"{state}");
        }
    }

    [Test]
    public void BirdsStartFromPerchesOfTheirOwnShareNoneAndComeBackWithTheGame()
    {
        var aviary = BuildAviary();
        // Taken before a bird is bought. The birds are then matched with the perches in the order
        // of the building's children.
        var perches = PerchesOf(aviary).ConvertAll(SpriteBirdBehaviour.GetSpotPosition);
        foreach (var (name, perch) in ((string[])["bird_robin", "bird_tit", "bird_owl"]).Zip(perches))
            Assert.That((Buy(name, aviary).DisplayObject!.Position - perch).GetLength(), Is.LessThan(0.1f), name);

        game.Restart();
        game.Run(1);
        Assert.That(Birds, Has.Count.EqualTo(3));
        // Holds only the spots where a bird has rested, not those it was merely heading for.
        HashSet<Transform> visited = [];
        for (int i = 0; i < 600; i++)
        {
            game.Step(0.2f);
            // Checked after every step, so two birds may not even fly towards the same spot.
            Assert.That(Birds.Select(bird => bird.TargetSpot), Is.Unique);
            visited.UnionWith(Birds.Where(bird => bird.IsResting).Select(bird => bird.TargetSpot!));
        }

        // A perch hangs below the object of its building, so its parent leads to the item.
        var buildings = visited.Select(spot => spot.Parent!.Object.Get<TileObjectDisplayObject>()!.Model!).Distinct().ToList();
        Assert.That(buildings, Has.Count.GreaterThan(2));
        Assert.That(buildings.TrueForAll(item => item.IsPartlyInsideOwningPlayfieldZones(game.World.Playfields.First!)));

        var cage = game.Building("birdcage01");
        var robin = game.World.Widgets.First();
        var farewell = game.Offer(robin.Definition.GetOwningOffersByFamily(Family.OfferDestruct)[0].Name);
        game.Execute(new PlayfieldTileObjectRemoveWidgetNotification { OfferItem = farewell, Owner = cage, WidgetItem = robin });
        game.Run(0.5);
        Assert.That(Birds, Has.Count.EqualTo(2));
    }

    [Test]
    public void ABirdVisitsWhatIsNewFollowsItsRoofAndLeavesWhenThatIsTapped()
    {
        var bird = Buy("bird_finch", BuildAviary());
        var cottage = game.Build("cottage01");
        game.Skip(TimeSpan.FromHours(1));
        game.RunUntil(() => bird.IsResting, seconds: 20);
        var perch = bird.TargetSpot!;
        Assert.That(PerchesOf(cottage), Does.Contain(perch));
        Assert.That(bird.Clip(), Is.EqualTo("idle"));
        Assert.That(bird.Transform.Position.Z, Is.LessThan(perch.Parent!.Position.Z), "drawn before the house");

        var offset = (bird.Transform.Position - perch.Parent.Position).AsVector2();
        // The house keeps its tile and only turns. Turning mirrors the picture, so a bird at (0.3,
        // 0.5) from it must now be at (-0.3, 0.5).
        game.Move(cottage, cottage.PositionTileX, cottage.PositionTileZ, rotation: 1);
        game.Run(2);
        var mirrored = (bird.Transform.Position - perch.Parent.Position).AsVector2();
        Assert.That(Vector2.Distance(mirrored, offset with { X = -offset.X }), Is.LessThan(0.01f));

        game.Tap(cottage);
        game.Run(0.1);
        Assert.That((PerchesOf(cottage).Contains(bird.TargetSpot!), bird.Clip()), Is.EqualTo((false, "fly")));
    }

    [Test]
    public void ABirdTakesWhatPerchesThereAreAndComesHomeAcrossAWholeTown()
    {
        Buy("bird_finch", BuildAviary());
        // Works on BirdSpots alone, with a bare object for a roof, so no building adds perches of
        // its own.
        var (spots, bird, roof) = (new BirdSpots(), game.World.Widgets.First(), new SceneObject("roof").Transform);
        Assert.That(spots.HandleRequestAvailableSpotEvent(bird, null), Is.Null);
        spots.Add([roof], isNew: false);
        Assert.That(spots.HandleRequestAvailableSpotEvent(bird, null), Is.SameAs(roof));
        // A startled perch, even the bird's own, is still handed out while it is the only one.
        // Null comes back only when there is none.
        spots.Startled = [roof];
        Assert.That(spots.HandleRequestAvailableSpotEvent(bird, roof), Is.SameAs(roof), "there is no other");
        spots.Remove([roof]);
        Assert.That(spots.HandleRequestAvailableSpotEvent(bird, roof), Is.Null);

        spots.Add([.. Enumerable.Range(0, 100).Select(_ => new SceneObject("roof").Transform)], isNew: false);
        // The roof was removed above; settling in makes it the bird's home among 100 others.
        spots.SettleIn(bird, [roof]);
        spots.Startled = [];
        var (spot, timesAtHome) = (roof, 0);
        // Each answer is the starting point of the next request. An even choice among 101 perches
        // would lead home about 3 times in 300, so more than 50 shows that home is preferred.
        for (int i = 0; i < 300; i++)
            timesAtHome += (spot = spots.HandleRequestAvailableSpotEvent(bird, spot)!) == roof ? 1 : 0;
        Assert.That(timesAtHome, Is.GreaterThan(50));
    }

    [TestCase("henyard01", "hen")]
    [TestCase("cowmeadow01", "cow")]
    [TestCase("sheepfold01", "sheep")]
    public void TheAnimalsOfAFarmAreHeardWhileTheyAreSeen(string name, string voice)
    {
        var farm = TileObjectPages.Stand(game, name);
        List<string> heard = [];
        AudioPlayer.Current!.Played += heard.Add;
        foreach (bool isSeen in (bool[])[true, false])
        {
            var place = Playfield.Middle(farm.PositionTileX, farm.PositionTileZ, 3);
            // Looking 30 units to the side leaves the farm out of the picture.
            game.LookAt(isSeen ? place : place + new Vector3(30, 0, 0));
            game.Run(0.1);
            // Drops what was heard while the view was moving, or the second round could fail for a
            // sound of the first.
            heard.Clear();
            // Makes the sound certain where it is otherwise left to chance.
            game.Seen<ClipSound>().ForEach(animal => animal.Chance = 1);
            FilmPages.Pass(game, 16);
            Assert.That(heard.Contains(voice), Is.EqualTo(isSeen));
        }
    }

    private TileObjectItem BuildAviary()
    {
        var aviary = game.Build("birdcage01");
        // An hour is enough to finish the building, and the perches can be used after that.
        game.Skip(TimeSpan.FromHours(1));
        game.Run(1);
        return aviary;
    }

    /// <summary>
    /// Remembers the birds there were and returns the one that was not among them, waiting up to 2
    /// seconds for it to appear. Single fails if the purchase brought more than one.
    /// </summary>
    private SpriteBirdBehaviour Buy(string name, TileObjectItem aviary)
    {
        var before = Birds;
        game.Execute(new PlayfieldTileObjectBookWidgetNotification { OfferItem = game.Offer($"buy {name}"), Owner = aviary });
        game.RunUntil(() => Birds.Count > before.Count, seconds: 2);
        return Birds.Except(before).Single();
    }

    private List<Transform> PerchesOf(TileObjectItem item) => [.. game.Facade.RepresentationManager.GetItemRepresentation(item)!
        .Transform.Object.Children.Where(child => child.Name.StartsWith("bird_spot", StringComparison.Ordinal))
        .Select(spot => spot.Transform)];
}
