using System.Numerics;

namespace Tormelin.Tests;

public sealed class PlayfieldTest
{
    [Test]
    public void TwoFingersThatPartBringTheLandNearer()
    {
        using var game = HeadlessGame.Start();
        game.Run(3);
        float before = Camera.Main!.Size;
        var (middle, touches) = (Screen.Size / 2, game.Backend.Input.Touches);
        game.Hold(middle);
        for (int apart = 20; apart < 100; apart += 20)
        {
            touches.Clear();
            touches.AddRange([new(1, middle), new(2, middle with { X = middle.X + apart })]);
            game.Step();
        }

        Assert.That(Camera.Main.Size, Is.LessThan(before));
    }

    [Test]
    public void TheLandIsDraggedGlidesOnAndComesNearer()
    {
        using var game = HeadlessGame.Start();
        var camera = game.Facade.CameraManager.MainCamera;
        var (start, input) = (camera.Position, game.Backend.Input);

        game.Run(1);
        // The world follows the hand.
        input.Pointer = new Vector2(900, 200);
        (input.MouseDown, input.MouseHeld) = (true, true);
        game.Run(0.01);
        input.MouseDown = false;
        for (int i = 0; i < 10; i++)
        {
            input.Pointer -= new Vector2(15, 0);
            game.Run(0.01);
        }

        float dragged = camera.Position.X - start.X;
        Assert.That(dragged, Is.EqualTo(150 * 2 * camera.OrthographicSize / 720).Within(0.01f));
        (input.MouseHeld, input.MouseUp) = (false, true);
        game.Run(0.01);
        input.MouseUp = false;
        game.Run(2);
        float glided = camera.Position.X - start.X;
        game.Run(0.5);
        Assert.That((glided > dragged + 0.5f, camera.Position.X - start.X), Is.EqualTo((true, glided)));

        float usual = camera.OrthographicSize;
        Turn(-2);
        Assert.That(camera.OrthographicSize, Is.EqualTo(usual + 2.08f).Within(0.05f));
        Turn(20);
        Assert.That(camera.OrthographicSize, Is.EqualTo(camera.MinOrthographicSize).And.LessThan(usual));

        void Turn(float notches)
        {
            input.Wheel = notches;
            game.Run(0.01);
            input.Wheel = 0;
            game.Run(1);
        }
    }

    [Test]
    public void TheCameraGlidesToWhatThePlayerShallSee()
    {
        using var game = HeadlessGame.Start();
        var tower = game.World.TileObjects.GetSnapshot().First(item => item.Definition.Asset == "star_tower01");
        game.RunUntil(() => game.Facade.RepresentationManager.ContainsItemRepresentation(tower));
        game.Game.Mvc.View.SendNotification(new ScenicCameraFocusTileObjectNotification { TileObjectItem = tower, Duration = 0.75f });
        game.Run(1);
        var target = Playfield.ToWorld(tower.PositionTileX, tower.PositionTileZ);
        var camera = game.Facade.CameraManager.MainCamera;
        Assert.That(Vector2.Distance(new(camera.Position.X, camera.Position.Y), new(target.X, target.Y)), Is.LessThan(0.1f));
    }

    [Test]
    public void TheMistMovesOverWhenALandWakesUp()
    {
        using var game = HeadlessGame.Start();
        var meadow = game.World.Definitions.PlayfieldZones.Entries.First(zone => zone.Name == "dawn_meadow");
        var tower = game.World.TileObjects.GetSnapshot().First(item => item.Definition.Asset == "star_tower01");
        game.RunUntil(() => game.Facade.RepresentationManager.ContainsItemRepresentation(tower));
        Assert.That(CountMist(), Is.GreaterThan(10));
        Assert.That(ColorOfTower(), Is.Not.EqualTo(Color32.White), "What sleeps is pale.");

        var player = game.Game.Mvc.Model.RequireProxy<PlayerProxy>();
        player.Lock();
        player.Create<PlayfieldZoneItem>(meadow);
        player.Commit();
        player.Unlock();
        game.Run(4);
        Assert.That(CountMist(), Is.Zero);
        Assert.That(ColorOfTower(), Is.EqualTo(Color32.White));

        Color32 ColorOfTower() =>
            game.Facade.RepresentationManager.GetItemRepresentation(tower)!.Transform.Object.GetBelow<SpriteRenderer>()!.Color;

        int CountMist() =>
            SceneObject.Find(meadow.Name)!.GetAllBelow<SpriteRenderer>()
                .Count(sprite => sprite.Sprite.StartsWith("mist", StringComparison.Ordinal));
    }

    [Test]
    public void ButterfliesComeOnceHoweverOftenTheViewStarts()
    {
        using var game = HeadlessGame.Start();
        game.Game.Mvc.View.SendNotification(new ViewStartedNotification());
        game.Run(0.5);
        int butterflies = 0;
        for (; SceneObject.Find("butterfly01") is { } butterfly; butterflies++)
        {
            butterfly.Destroy();
            game.Run(0.02);
        }

        Assert.That(butterflies, Is.EqualTo(5));
    }
}
