/*
 * Sets up what playfield tests share: a scene, a facade with managers over a few definitions, and
 * helpers that create an item and place it. OpenPlayfield fills the facade before each test, and
 * CreateItem and Show rely on it. A test usually passes the item from CreateItem to Show.
 */
using Common.Math;

namespace Vorn.Scenic.Tests;

/// <summary>A piece of playfield with a house of 2 x 2 tiles, levels 1 to 5, a table of 4 x 1 and a street.</summary>
public abstract class PlayfieldFixture : ContentFixture
{
    /// <summary>
    /// These must match the "i" values in the lists that OpenPlayfield loads, as CreateItem looks
    /// items up by them.
    /// </summary>
    protected const uint House = 300, Table = 301, Tower = 302, Street = 400;

    protected ScenicSceneDefault Field { get; } = new(new(0, 3600), 10);

    protected ScenicViewProxy Facade { get; private set; } = null!;

    [SetUp]
    public void OpenPlayfield()
    {
        var definitions = new DefinitionManager();
        JsonMapper.LoadList(definitions, new Dictionary<string, string>
        {
            ["53"] = """[{"i":300,"P2":"house01","P3":2,"P4":1,"P5":2,"P9":3,"P6":10},{"i":301,"P3":4,"P5":1},{"i":302,"P9":3}]""",
            ["12"] = """[{"i":400,"P2":"path01"}]""",
        });
        // The item manager gets the same definitions as the facade, so an item made from one is
        // known to the other.
        Facade = new ScenicViewProxy
        {
            ResourceManager = Resources,
            DefinitionManager = definitions,
            ItemManager = new ItemManager(definitions),
            I18nManager = new I18nManager(),
        };
        ScenicTileObjectRepresentationFactory.SetMapping(null);
    }

    protected TileObjectItem CreateItem(uint definition = House) =>
        ItemManager.CreateMemory<TileObjectItem>(Facade.DefinitionManager.TileObjects[definition]!)!;

    /// <summary>A thing on the playfield without a picture, as it were 2 units high.</summary>
    protected TileObjectDisplayObject Show(TileObjectItem item, float x = 0, float z = 0)
    {
        var displayObject = new SceneObject("thing").Add<TileObjectDisplayObject>();
        // The upper edge at y 2 gives the thing its height; effects aligned to its top start from
        // there.
        displayObject.Object.Add<MeshRenderer>().Mesh = Mesh.Quad(new Rect(-1, 0, 1, 2), Rect.Whole);
        displayObject.Model = item;
        displayObject.SetScene(Field);
        displayObject.SetPosition(new Vector3F(x, 0, z));
        // Ties the item to its display object in the facade, so that code holding only the item
        // can reach its place.
        Facade.RepresentationManager.AddItemRepresentation(item, displayObject);
        return displayObject;
    }
}
