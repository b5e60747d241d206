using System.Numerics;

namespace Engine.Tests;

public sealed class CameraTest : SceneFixture
{
    private Camera camera = null!;

    [SetUp]
    public void Open()
    {
        Backend.ScreenPixels = new Vector2(1600, 800);
        Run(1);
        camera = new SceneObject("camera").Add<Camera>();
        camera.Size = 4;
        camera.Transform.LocalPosition = new Vector3(10, 5, -20);
    }

    [TestCase(0, 0, 2, 1)]
    [TestCase(800, 400, 10, 5)]
    [TestCase(1600, 800, 18, 9)]
    public void PointsOfTheScreenLieInTheWorldAndBack(float screenX, float screenY, float worldX, float worldY)
    {
        var world = camera.ScreenToWorld(new Vector3(screenX, screenY, 21));
        Assert.Multiple(() =>
        {
            Assert.That(world, Is.EqualTo(new Vector3(worldX, worldY, 1)));
            Assert.That(camera.WorldToScreen(world), Is.EqualTo(new Vector3(screenX, screenY, 21)));
        });
    }

    [TestCase(0, true, TestName = "A box that faces the camera")]
    [TestCase(180, true, TestName = "A mirrored box is where its picture is")]
    [TestCase(90, false, TestName = "A flat box from the side")]
    public void RaysHitBoxes(float degrees, bool hit)
    {
        var collider = new SceneObject("house").Add<BoxCollider>();
        (collider.Center, collider.Size) = (new Vector3(degrees == 180 ? -2 : 2, 0, 0), new Vector3(1, 1, 0));
        collider.Transform.LocalPosition = new Vector3(10, 5, 100);
        collider.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * MathF.PI / 180);
        var ray = camera.ScreenToRay(camera.WorldToScreen(new Vector3(12.25f, 5.25f, 0)));
        Assert.Multiple(() =>
        {
            Assert.That(collider.Hit(ray, out float distance), Is.EqualTo(hit));
            Assert.That(!hit || Math.Abs(ray.At(distance).Z - 100) < 0.01f);
            Assert.That(collider.Hit(ray with { Origin = ray.Origin + Vector3.UnitX }, out _), Is.False);
        });
    }
}
