/*
 * Checks how things of the world are placed, sorted, mirrored, announced, hit and joined.
 * PlayfieldFixture supplies CreateItem, Show and Facade; Show gives an item its display object at
 * a place on the field. The later tests build their objects from single components, because they
 * need only a mesh or a sprite.
 */
using System.Numerics;
using Common.Math;

namespace Vorn.Scenic.Tests;

public sealed class DisplayObjectTest : PlayfieldFixture
{
    /// <summary>
    /// A smaller depth is nearer. The houses follow 1820 + 10 * (z - x): at 10, 4 that is 1820 - 60
    /// = 1760. A street at the same place as the second house gets 3600 instead of 1880, so it lies
    /// behind the houses.
    /// </summary>
    [TestCase(House, 10, 4, 1760)]
    [TestCase(House, 4, 10, 1880)]
    [TestCase(House, 2, 0, 1800)]
    [TestCase(Street, 4, 10, 3600)]
    public void WhatStandsNearerIsDrawnInFront(uint definition, float x, float z, float depth) =>
        Assert.That(Show(CreateItem(definition), x, z).Transform.Position, Is.EqualTo(new Vector3(x + z, (z - x) / 2, depth)));

    /// <summary>
    /// The angle is rounded to steps of 45 degrees, with halves going up, and odd steps are
    /// mirrored. So 222.6 / 45 = 4.95 gives step 5 and 1, while 337.5 / 45 = 7.5 gives step 8 and
    /// 0.
    /// </summary>
    [TestCase(0, 0)]
    [TestCase(22.4f, 0)]
    [TestCase(22.5f, 1)]
    [TestCase(67.4f, 1)]
    [TestCase(67.5f, 0)]
    [TestCase(180, 0)]
    [TestCase(222.6f, 1)]
    [TestCase(337.4f, 1)]
    [TestCase(337.5f, 0)]
    public void AnglesAreEitherPlainOrMirrored(float degrees, int rotation) =>
        Assert.That(TileObjectDisplayObject.ConvertRotation(degrees * MathF.PI / 180), Is.EqualTo(rotation));

    [Test]
    public void WhatLiesInFrontStaysThereWhenTheThingIsMirrored()
    {
        var thing = Show(CreateItem());
        var sign = new SceneObject("sign", thing.Object).Transform;
        sign.LocalPosition = new Vector3(0.3f, 1, -0.5f);
        int moved = 0;
        thing.BecameDirtyEvent += _ => moved++;

        thing.SetRotation(TileObjectDisplayObject.ConvertRotation((byte)1));
        thing.SetRotation(TileObjectDisplayObject.ConvertRotation((byte)255));
        // Measured in the world, x has changed its sign but z is still -0.5, so the sign stays in
        // front of the thing.
        Assert.That(Vector3.Distance(sign.Position, thing.Transform.Position + new Vector3(-0.3f, 1, -0.5f)), Is.LessThan(0.001f));
        thing.SetRotation(0);
        // Turning back restores the exact local position, so repeated turns do not add up. Each of
        // the three calls has raised the event once.
        Assert.That((sign.LocalPosition, moved), Is.EqualTo((new Vector3(0.3f, 1, -0.5f), 3)));
    }

    [Test]
    public void WaitingForAnItemEndsWithItsFirstDisplayObject()
    {
        var item = CreateItem();
        var heard = new List<string>();
        Facade.RepresentationManager.RegisterItemRepresentationAddedCallback((_, _) => heard.Add("all"));
        // Kept in a variable because the same delegate is needed to unregister it.
        Action<RootItem, IDisplayObject?> gone = (_, _) => heard.Add("gone");
        Facade.RepresentationManager.RegisterRepresentationAddCallback(item, (_, _) => heard.Add("first"));
        Facade.RepresentationManager.RegisterRepresentationAddCallback(item, gone);
        Facade.RepresentationManager.RegisterRepresentationAddCallback(item, (_, _) => heard.Add("second"));
        Facade.RepresentationManager.UnregisterRepresentationAddCallback(item, gone);

        // Callbacks for one item are called once, in the order of registration and before the
        // general one, and are then forgotten. The second Show therefore reaches only the general
        // callback.
        Show(item);
        Facade.RepresentationManager.RemoveItemRepresentation(item);
        Show(item);
        Assert.That(heard, Is.EqualTo(["first", "second", "all", "all"]));
    }

    [Test]
    public void APictureIsHitOnlyWhereItShowsSomething()
    {
        var thing = new SceneObject("thing");
        thing.Add<MeshRenderer>().Mesh = Mesh.Quad(new Rect(0, 0, 4, 4), Rect.Whole);
        // The upper half only has something on its left side.
        thing.Add<PixelDataCollider>().Pixels = [new(0.1f, 0.9f), new(0.1f, 0.4f)];

        // The rows run from the bottom up, each with the part of the width that is filled. At (3,
        // 3) the share is 3 / 4 = 0.75, beyond the 0.4 of the upper row. At (0.2, 1) it is 0.05,
        // short of 0.1.
        Assert.That((IsHit(1, 3), IsHit(3, 3), IsHit(3, 1), IsHit(0.2f, 1)), Is.EqualTo((true, false, true, false)));
        // A mirrored picture must be hit on its mirrored side, so the same two points are tried
        // with x negated.
        thing.Transform.LocalScale = new Vector3(-1, 1, 1);
        Assert.That((IsHit(-1, 3), IsHit(-3, 3)), Is.EqualTo((true, false)));
        thing.SetActive(false);
        Assert.That(IsHit(-1, 3), Is.False);

        static bool IsHit(float x, float y) => ScenicCollision.Raycast(new Ray(new Vector3(x, y, -20), Vector3.UnitZ), out _, ~0);
    }

    [Test]
    public void StreetsJoinTheirNeighbours()
    {
        // ToList makes the streets once; without it every walk through the query would build new
        // ones.
        var streets = Enumerable.Range(0, 3).Select(x =>
        {
            var street = new SceneObject("street");
            street.Add<SpriteRenderer>();
            var displayObject = street.Add<TileObjectDisplayObject>();
            street.Add<StreetPaving>().Street = "path01";
            displayObject.SetPosition(new Vector3F(x, 0, 0));
            return street;
        }).ToList();
        // The number at the end adds up the joined sides: 2 for a neighbour at greater x, 8 for
        // one at smaller x, and 10 for both.
        Assert.That(Looks(), Is.EqualTo(["path01_2", "path01_10", "path01_8"]));

        // One that is carried over the others leaves them as they were.
        var carried = streets[0].Get<TileObjectDisplayObject>()!;
        carried.SetPosition(new Vector3F(2, 0, 0));
        carried.SetPosition(new Vector3F(0, 0, 0));
        Assert.That(Looks(), Is.EqualTo(["path01_2", "path01_10", "path01_8"]));

        // Hiding the middle street must also change its neighbours, which then stand alone and
        // show 0.
        streets[1].SetActive(false);
        Assert.That((Looks()[0], Looks()[2]), Is.EqualTo(("path01_0", "path01_0")));

        List<string> Looks() => [.. streets.Select(street => street.Get<SpriteRenderer>()!.Sprite)];
    }
}
