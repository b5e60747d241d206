using System.Numerics;

namespace Vorn.Scenic.Tests;

public sealed class PickingTest
{
    [Test]
    public void TheNearestIsHitFirst()
    {
        Wall[] walls = [new(5), new(2), new(9)];
        foreach (var wall in walls)
            ScenicCollision.RegisterCollider(wall);
        var ray = new Ray(Vector3.Zero, Vector3.UnitZ);
        Assert.That(ScenicCollision.RaycastAll(ray, 1).Select(hit => hit.Distance), Is.EqualTo([2, 5, 9]));
        Assert.That(ScenicCollision.Raycast(ray, out var first, 1) && first.Collider == walls[1]);
        // Registration is static and would outlive the test, so the walls are taken out again.
        foreach (var wall in walls)
            ScenicCollision.UnregisterCollider(wall);
        Assert.That(ScenicCollision.Raycast(ray, out _, 1), Is.False);
    }

    /// <summary>
    /// Here x and z go outwards from zero, 0.2 to 1 and -0.2 to -1, while a half in y goes to the
    /// even number: 2.5 to 2, 3.5 to 4.
    /// </summary>
    [TestCase(0.2f, 2.5f, -0.2f, 1, 2, -1)]
    [TestCase(1, 3.5f, 1, 1, 4, 1)]
    public void TilesLieBetweenWholeNumbers(float x, float y, float z, int tileX, int tileY, int tileZ) =>
        Assert.That(ScenicConversionHelper.FloatToTile(x, y, z), Is.EqualTo(new ViewPlayfieldTile(tileX, tileY, tileZ)));

    [Test]
    public void APictureStandsOnItsPadding()
    {
        // At 100 pixels to a unit, 20 of padding and 100 of picture make 1.2, centred from -0.6 to
        // 0.6. The picture starts after the padding at -0.4, and 10 below lift it to 0.1.
        var sprite = new AtlasSprite("s", new Texture("t", new Picture(200, 100, new byte[80_000])), new RectInt(0, 0, 100, 50), default,
            new Edges(20, 10, 0, 0), default, 1);
        var mesh = ScenicMeshHelper.CreateMeshFromSpriteData(sprite, mirrored: false);
        var mirrored = ScenicMeshHelper.CreateMeshFromSpriteData(sprite, mirrored: true);
        Assert.That((mesh.Bounds.Min.X, mesh.Bounds.Max.X, mesh.Bounds.Min.Y), Is.EqualTo((-0.4f, 0.6f, 0.1f)).Within(1e-5f));
        Assert.That(mirrored.Bounds.Min.X, Is.EqualTo(-0.6f).Within(1e-5f));
        Assert.That(mirrored.UV[0], Is.EqualTo(mesh.UV[1]));
    }

    private sealed class Wall(float distance) : IScenicCollider
    {
        public Box Bounds => default;

        public bool Raycast(Ray ray, ref ScenicRaycastHit hit, int layerMask)
        {
            hit = new(this, null!, distance);
            return true;
        }
    }
}
