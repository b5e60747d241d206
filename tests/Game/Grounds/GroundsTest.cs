using System.Numerics;

namespace Tormelin.Tests;

public sealed class GroundsTest
{
    [Test]
    public void TheHandShowsOverWhatTakesATap()
    {
        using var game = HeadlessGame.Start();
        var farm = game.Facade.RepresentationManager.GetItemRepresentation(game.Building("farm01"))!;
        var tower = game.Facade.RepresentationManager.GetItemRepresentation(game.Building("star_ruin"))!;
        game.Run(1);
        var barn = farm.Transform.Position + new Vector3(0, 1.5f, 0);
        Assert.That(Over(barn), Is.EqualTo(PointerShape.Hand));
        Assert.That(Over(farm.Transform.Position + new Vector3(0, farm.Size.Y + 0.2f, 0)), Is.EqualTo(PointerShape.Hand), "its bubble");
        Assert.That(Over(tower.Transform.Position + new Vector3(0, 1, 0)), Is.EqualTo(PointerShape.Hand), "land for sale");
        Assert.That(Over(new Vector3(30, 5, 0)), Is.EqualTo(PointerShape.Arrow), "the sea");

        game.Hold(new(640, 360));
        game.MoveTo(new(500, 300));
        Assert.That(game.Backend.Pointer, Is.EqualTo(PointerShape.Move));
        game.Release();
        game.Run(2);

        Over(barn);
        game.Press(Keys.Escape);
        game.Run(1);
        Assert.That((game.OpenWindows.Count() > 1, UiEvents.WorldPointer), Is.EqualTo((true, PointerShape.Arrow)), "behind a window");

        PointerShape Over(Vector3 place)
        {
            game.LookAt(place);
            game.Hover(game.PointOf(place));
            game.Run(0.3);
            return game.Backend.Pointer;
        }
    }

    [Test]
    public void AHarvestLandsOnTheGroundBeforeItsBuilding()
    {
        using var game = HeadlessGame.Start();
        var farm = game.Building("farm01");
        game.Tap(farm);
        game.Run(1.2);
        var wheat = SceneObject.Find("burst")!.Parent!.GetAllBelow<UiSprite>().Single(picture => picture.SpriteName == "wheat");
        var ground = Playfield.ToWorld(farm.PositionTileX, farm.PositionTileZ);
        Assert.That(Vector2.Distance(wheat.Transform.Position.AsVector2(), ground.AsVector2()), Is.LessThan(0.5f));
    }

    [Test]
    public void ABubbleStandsOnTheRoof()
    {
        using var game = HeadlessGame.Start();
        game.Run(1);
        var farm = game.Facade.RepresentationManager.GetItemRepresentation(game.Building("farm01"))!.Transform;
        var perch = SceneObject.Find("_ScenicIngameIconViewComponent")!.GetAllBelow<RidgePerch>()
            .Single(bubble => bubble.Transform.Position.X == farm.Position.X);
        var tip = perch.Bubble.Transform.Position with { Z = -10 } - new Vector3(0, perch.Height, 0);
        Assert.That((IsOnFarm(tip), IsOnFarm(tip + new Vector3(0, 0.3f, 0))), Is.EqualTo((true, false)));

        bool IsOnFarm(Vector3 place) => ScenicCollision.RaycastAll(new Ray(place, Vector3.UnitZ), ~0).Any(hit => hit.Transform == farm);
    }

    [Test]
    public void WheatWavesAndWhatStoodInTheMistIsClearOnceItsLandIsBought()
    {
        using var game = HeadlessGame.Start();
        var (farm, tower) = (game.Building("farm01"), game.Building("star_ruin"));
        game.Tap(farm);
        game.Run(1);
        var crops = Pictures(farm).Where(picture => picture.Sprite is "farm01_growing" or "farm01_ready");
        Assert.That(crops.Select(picture => picture.Waves), Has.Exactly(2).Positive);
        Assert.That(Pictures(tower)[0].Haze, Is.Not.EqualTo(Vector2.Zero));

        TileObjectPages.Uncover(game, "star_ruin");
        game.Run(Fading.Seconds + 1);
        Assert.That(Pictures(tower).Select(picture => (picture.Haze, picture.Color)), Is.All.EqualTo((Vector2.Zero, Color32.White)));

        List<SpriteRenderer> Pictures(TileObjectItem thing)
        {
            game.RunUntil(() => game.IsSeen(thing));
            var shown = game.Facade.RepresentationManager.GetItemRepresentation(thing)!.Transform.Object;
            return shown.GetAllBelow<SpriteRenderer>(inactive: true).FindAll(picture => picture.Queue == Material.DefaultQueue);
        }
    }

    [Test]
    public void MistAndHazeFadeWhenALandWakesUp()
    {
        using var game = HeadlessGame.Start();
        game.SetStock("level", 3);
        game.Give("deed");
        game.Run(1);
        game.CloseWindows();
        var tower = game.Facade.RepresentationManager.GetItemRepresentation(game.Building("star_ruin"))!.Transform.Object
            .GetAllBelow<SpriteRenderer>().First(part => part.Queue == Material.DefaultQueue);
        var (haze, old) = (tower.Haze.Y, Neighbours().Single());
        PlacingPages.TapMeadow(game);
        game.Window("popup_prompt_purchase").Click("buy");
        game.RunUntil(() => Neighbours().Count == 2);
        game.Run(0.5);
        var anew = Neighbours().Single(growth => growth != old);
        Assert.That(Alphas(old), Is.All.EqualTo(1));
        Assert.That(Alphas(anew), Is.All.InRange(0.1f, 0.9f));
        Assert.That(tower.Haze.Y, Is.InRange(0.1f, haze - 0.01f));

        game.Run(Fading.Seconds);
        Assert.That((Neighbours().Single(), tower.Haze), Is.EqualTo((anew, Vector2.Zero)));
        Assert.That(Alphas(anew), Is.All.EqualTo(1));

        static List<SceneObject> Neighbours() => [.. SceneObject.Find("grounds")!.Children.Where(child => child.Name == "long_grass")];

        static IEnumerable<float> Alphas(SceneObject growth) => growth.GetAllBelow<SpriteRenderer>().Select(part => part.Alpha);
    }

    [Test]
    public void TheCoastLeavesRoomForEveryGlade()
    {
        for (int x = Coast.Bounds.MinX; x <= Coast.Bounds.MaxX; x++)
        {
            for (int z = Coast.Bounds.MinZ; z <= Coast.Bounds.MaxZ; z++)
                Assert.That(Coast.IsGlade(x, z) && (!Coast.IsLand(x, z) || Coast.IsBrink(x, z)), Is.False, $"{x} {z}");
        }
    }
}
