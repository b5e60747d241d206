/*
 * Checks how ScenicTileObjectRepresentationFactory turns an item into display objects from a JSON
 * description, and what it delivers when content is missing. Results arrive through callbacks, so
 * the tests step the loop until one has come; the private Load wraps this and takes the way of
 * waiting as an argument. Other tests read descriptions directly through JsonHandler or load an
 * icon twice.
 */
namespace Vorn.Scenic.Tests;

public sealed class TileObjectFactoryTest : PlayfieldFixture
{
    /// <summary>
    /// The sprites of level 3 cover the ways to name a picture: with a folder, with "./" and bare.
    /// The tags may be null.
    /// </summary>
    private const string Description = """
        {"asset_name": "house01", "resolution": 160, "levels": {
          "1": {"asset_name": "hut", "resolution": 160, "thumbnail": "hut_small", "sprites": []},
          "3": {"asset_name": "house", "resolution": 160, "thumbnail": "Pictures/house_small", "sprites": [
            {"asset": "Decor/fence_ab", "tags": ["garden"], "local_position": "(12.5,-3)"},
            {"asset": "./fence_a", "tags": null, "local_position": "(0,0)"},
            {"asset": "fence_ab", "tags": ["garden", "idle"], "local_position": "(0,1)"}]},
          "5": {"asset_name": "palace", "resolution": 160, "thumbnail": "palace", "sprites": []}}}
        """;

    [Test]
    public void ThingsAreBuiltAsTheirDescriptionsSay()
    {
        Write("Export/tiles__objects__house01_desc.160x", Description);
        // Only "house" ends in e and gets the display object that Load looks for; the fences are
        // plain parts. "Decor/fence_ab" is found beside the house, whereas "./fence_a" is found at
        // the root.
        foreach (string part in (string[])["Tiles/Objects/house", "Tiles/Objects/fence_ab", "fence_a"])
            WriteBlueprint(part, part.EndsWith('e') ? "<object><TileObjectDisplayObject/></object>" : "<object/>");
        Resources.GraphicQualitySuffix = "@160x";

        var house = Load(CreateItem(), StepUntil);
        var parts = house.Object.Children.ToList();
        Assert.That(parts.Select(part => part.Name), Is.EqualTo(["fence_ab", "fence_a", "fence_ab"]));
        // Later sprites lie a further 0.25 towards negative z, which keeps the order of the
        // description as the order of depth.
        Assert.That(parts.Select(part => part.Transform.LocalPosition.Z), Is.EqualTo([-0.25f, -0.5f, -0.75f]));
        Assert.That(parts[0].Transform.LocalPosition.X, Is.EqualTo(12.5f));
        // Only the third sprite is tagged "idle", but the first has the same picture and is found
        // as well.
        Assert.That(house.GetTransformsByTag("idle").Select(part => part.Object), Is.EquivalentTo([parts[0], parts[2]]),
            "the same picture counts");

        // Here nothing steps the loop, so the callback must come before the factory's Load
        // returns; otherwise no object would be there to read.
        Assert.That(Load(CreateItem(), _ => { }), Is.Not.SameAs(house), "at once, from what is there");
    }

    [Test]
    public void ASpriteMayHaveTheNameOfAThing()
    {
        Write("Export/tiles__objects__house01_desc", Description);
        // No blueprints are written in this test, so the placeholder takes their place.
        AddGap();
        int built = 0;
        // The first build brings in the description of house01 on its own. The next two then run
        // together, with fence_a both a sprite of the house and a thing asked for by name.
        Build("house01", 1);
        StepUntil(() => built == 1);
        Build("house01", 3);
        Build("fence_a", 1);
        StepUntil(() => built == 3);

        void Build(string asset, ushort level) =>
            ScenicTileObjectRepresentationFactory.Load([CreateItem()], [asset], [level], _ => built++, Resources);
    }

    /// <summary>
    /// The highest level not above the given one is taken, so 4 gives the look of 3. Below the
    /// lowest, 0 still gives the look of 1.
    /// </summary>
    [TestCase(0, "hut")]
    [TestCase(2, "hut")]
    [TestCase(4, "house")]
    [TestCase(9, "palace")]
    public void TheHighestLookThatIsReachedCounts(int level, string look) =>
        Assert.That(new Common.Serialization.JsonHandler().ToObject<TileObjectAsset>(Description)!.GetLevel(level).AssetName,
            Is.EqualTo(look));

    [Test]
    public void PicturesAreDescribedWithTheirMeasures()
    {
        var picture = new Common.Serialization.JsonHandler().ToObject<Asset2DSpriteAnimation>(
            """
            {"asset_name": "a", "resolution": 1, "size": [64, 32],
             "frames": [{"asset_name": "b", "resolution": 1, "area": [1, 2, 3, 4]}]}
            """)!;
        // Arrays fill vectors in order, so the fourth number of the area is W, and a position left
        // out of the text reads as 0.
        Assert.That((picture.FrameSize, picture.LocalPosition.X, picture.Frames![0].Area.W),
            Is.EqualTo((new Common.Math.Vector2F(64, 32), 0f, 4f)));
    }

    /// <summary>
    /// Null stands for no description at all, the other case for one that is not valid JSON. Both
    /// must still reach the callbacks.
    /// </summary>
    [TestCase(null)]
    [TestCase("{ damaged")]
    public void WhatTheContentLacksKeepsNobodyWaiting(string? description)
    {
        if (description != null)
            Write("Export/tiles__objects__house01_desc", description);
        AddGap();
        Assert.That(Load(CreateItem(), StepUntil).Model, Is.Not.Null);
        IReadOnlyDictionary<string, Texture?>? pictures = null;
        ScenicTileObjectRepresentationFactory.LoadThumbnails([CreateItem().Definition], found => pictures = found, Resources);
        StepUntil(() => pictures != null);
        // The definition keeps its entry with null as the picture, so a caller can tell that
        // loading has ended.
        Assert.That(pictures!.Values, Is.EqualTo(new Texture?[] { null }));
    }

    [Test]
    public void AnIconThatIsLoadedAgainForgetsItsFirstPicture()
    {
        var icon = new SceneObject("icon").Add<UIAdvancedTexture>().Object.Add<DialogueDefinitionIconContainer>();
        icon.SetDefinition(CreateItem().Definition);
        int arrived = 0;
        icon.OnLoadComplete += _ => arrived++;
        icon.Load(new ScenicViewProxy { ResourceManager = Resources });
        // Starts again before the first picture has arrived, so two loads are under way.
        icon.Load(icon.Facade);
        StepUntil(() => arrived > 0);
        // Leaves time for a late first picture, which would raise the count to 2.
        Step(20);
        Assert.That(arrived, Is.EqualTo(1));
    }

    /// <summary>What is shown in place of pictures that the content lacks.</summary>
    private static void AddGap() =>
        UiSkin.Add(
            new Atlas(
                "world",
                [new(Atlas.Placeholder, new Texture("gap", new Picture(1, 1, new byte[4])), new(0, 0, 1, 1), default,
                    default, default, 1)]));

    /// <summary>
    /// The wait decides whether the loop may run before the result is needed. Single also demands
    /// exactly one object for the one item.
    /// </summary>
    private TileObjectDisplayObject Load(TileObjectItem item, Action<Func<bool>> wait)
    {
        SceneObject? built = null;
        ScenicTileObjectRepresentationFactory.Load([item], found => built = found.Values.Single(), Resources);
        wait(() => built != null);
        return built!.Get<TileObjectDisplayObject>()!;
    }
}
