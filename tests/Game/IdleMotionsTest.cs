/*
 * Watches the pictures of things that stand on the playfield from the start. Each test finds them
 * by asset, waits until they are seen and reads the sprites below them.
 */
namespace Tormelin.Tests;

public sealed class IdleMotionsTest
{
    /// <summary>
    /// Made anew for each test case, as the fixture is, and deleted once the test has disposed of
    /// its game.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("tormelin").FullName;

    [TearDown]
    public void RemoveFolder() => Directory.Delete(folder, recursive: true);

    [Test]
    public void FlagsWaveWhileTheyAreSeenAndRestElsewhere()
    {
        using var game = HeadlessGame.Start(folder);
        var (castle, boats) = (Show(game, "castle01")[0], Show(game, "landmark_boat_beds")[0]);
        game.Run(1);
        var (near, far) = (castle.GetBelow<SpriteFrames>()!, boats.GetBelow<SpriteFrames>()!);
        var (nearFrames, farFrames) = (new HashSet<int>(), new HashSet<int>());
        // Takes 30 readings over 1.5 s: the castle's flag must show more than 5 different frames,
        // the boat's just one.
        for (int i = 0; i < 30; i++)
        {
            game.Run(0.05);
            nearFrames.Add(near.Frame);
            farFrames.Add(far.Frame);
        }

        Assert.That((nearFrames.Count > 5, farFrames.Count), Is.EqualTo((true, 1)));
    }

    [Test]
    public void RocksHaveSeveralShapesEachWithItsShadow()
    {
        using var game = HeadlessGame.Start(folder);
        // Single throws if the sprites within one rock differ, so picture and shadow must share a
        // shape.
        var rocks = Show(game, "rock01")
            .Select(rock => rock.GetAllBelow<SpriteRenderer>().Select(sprite => sprite.Sprite).Distinct().Single());
        Assert.That(rocks.Distinct().Count(), Is.EqualTo(3));
    }

    private static List<SceneObject> Show(HeadlessGame game, string asset)
    {
        var things = game.World.TileObjects.GetSnapshot().Where(item => item.Definition.Asset == asset).ToList();
        game.RunUntil(() => things.TrueForAll(game.IsSeen));
        var shown = game.Game.Mvc.Model.RequireProxy<ScenicViewProxy>().RepresentationManager;
        return [.. things.Select(thing => shown.GetItemRepresentation(thing)!.Transform.Object)];
    }
}
