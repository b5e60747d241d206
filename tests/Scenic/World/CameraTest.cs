/*
 * Checks the limits that the camera puts on its place and size, and the switching of layers.
 * OpenCamera makes a new camera for each test, with a world from (-72, 15) to (77, -85) and sizes
 * from 8 to 16.
 */
using System.Numerics;

namespace Vorn.Scenic.Tests;

public sealed class CameraTest : ContentFixture
{
    private ScenicCamera camera = null!;

    [SetUp]
    public void OpenCamera() => camera = new ScenicCamera(
        new SceneObject("camera").Add<Camera>(), new ScenicCameraConstraintStaticRect(new(-72, 15), new(77, -85)), 8, 16);

    // The screen is half as wide again as it is high.
    [TestCase(-60, 0, -48, -1)]
    [TestCase(0, -80, 0, -69)]
    [TestCase(70, 5, 53, -1)]
    [TestCase(3, -20, 3, -20)]
    public void NobodySeesWhereTheWorldEnds(float x, float y, float keptX, float keptY)
    {
        camera.Position = new Vector3(x, y, -20);
        Assert.That(camera.Position, Is.EqualTo(new Vector3(keptX, keptY, -20)));
    }

    [Test]
    public void ItComesOnlySoNearAndGoesOnlySoFar()
    {
        camera.OrthographicSize = 30;
        Assert.That(camera.OrthographicSize, Is.EqualTo(16));
        camera.OrthographicSize = 2;
        Assert.That(camera.OrthographicSize, Is.EqualTo(8));
        // The override replaces the lower limit of 8, so the wish for 2 now ends at 3.
        camera.OverrideOrthographicSize(3);
        camera.OrthographicSize = 2;
        Assert.That(camera.OrthographicSize, Is.EqualTo(3));
        camera.ResetOverrideOrthographicSize();
        // New limits apply at once: the size moves up to 12 without being set again.
        camera.ChangeOrthographicSizes(12, 16);
        Assert.That(camera.OrthographicSize, Is.EqualTo(12));
    }

    [Test]
    public void LayersAreShownAndHiddenByName()
    {
        var manager = new ScenicCameraManager(camera);
        // The manager works on the camera it is given, so the change shows in that camera's mask,
        // at the bit of the layer's number.
        manager.EnableLayer("IngameIcon", false);
        Assert.That(camera.CullingMask & Layers.Bit(Layers.Number("IngameIcon")), Is.Zero);
        manager.EnableLayer("IngameIcon", true);
        Assert.That(camera.CullingMask & Layers.Bit(Layers.Number("IngameIcon")), Is.Not.Zero);
    }
}
