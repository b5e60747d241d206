/*
 * Composes baskets, crates, carts, barrels and pouches filled with icons from the other tables.
 * All maps each name to a delegate, and most of the work is in the order of layers: whatever
 * should sit inside a container is added before its front, and whatever should lie on it comes
 * after. Handle and Front make the two halves of a basket for that reason, while Crate, Cartload
 * and Pouch serve the other containers.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>What is brought, lent or given: baskets, bundles, bags.</summary>
internal static class Baskets
{
    /// <summary>
    /// The lookups in Icons.All and Pictures.All happen inside the delegates, so each call composes
    /// its contents afresh, and a missing key shows only then. In an entry, what is added before
    /// Front() is hidden below the rim at y = 50, while the heart, the cloth, the bow and the label
    /// come after it and stay whole.
    /// </summary>
    public static readonly Dictionary<string, Func<Figure>> All = new()
    {
        ["basket"] = () => new Figure().Add(Handle()).Add(Front()),
        ["welcome_basket"] = () => new Figure().Add(Handle()).Solid(Tube("M96 58L110 14", 7), Wood, 3).Solid(Oval(111, 12, 10, 14).Turn(18, 111, 12), Wood.Light(.15f), 5)
            .Add(Icons.All["bread"](), 16, 8, .56f, -8).Add(Icons.All["apple"](), 60, 26, .4f).Add(Front()).Add(Icons.All["heart"](), 46, 72, .28f),
        ["picnic_bundle"] = () => new Figure().Add(Handle()).Add(Icons.All["bread"](), 10, 18, .5f, -14).Add(Icons.All["apple"](), 66, 18, .42f).Add(Front())
            .Solid("M34 52H96L92 84Q84 94 78 84Q70 96 64 84Q56 96 50 84Q42 94 38 84Z", Red, 4)
            .Mark(Box(34, 62, 64, 9, 0), White.Fade(.6f)).Mark(Box(48, 50, 9, 46, 0), White.Fade(.6f)).Mark(Box(72, 50, 9, 46, 0), White.Fade(.6f)),
        ["basket_neighbours"] = () => new Figure().Add(Harvest.Ear(), 30, 92, .72f, -16).Add(Icons.All["carrot"](), 58, 6, .56f, 24).Add(Icons.All["egg"](), 34, 22, .48f).Add(Front())
            .Solid("M62 88C40 98 34 84 40 76C48 68 60 78 62 88Z", Teal, 4).Solid("M66 88C88 98 94 84 88 76C80 68 68 78 66 88Z", Teal, 4).Solid(Circle(64, 87, 7), Teal.Dark(.1f), 3),
        ["griffin_post"] = () => new Figure().Add(Icons.All["mail"](), 40, 2, .54f, 14).Add(Icons.All["jug"](), 12, 12, .48f, -8).Add(Front())
            .Solid(Leaf(40, 104, 46, 22, 34), Gold.Light(.2f), 4).Line("M42 102L62 74", 2.5f, Bark),
        ["category_supplies"] = () => new Figure().Add(Icons.All["flour"](), 4, 2, .6f).Add(Icons.All["wood"](), 54, 14, .56f).Add(Crate()),
        ["category_materials"] = () => new Figure().Add(Icons.All["stone"](), 40, -2, .68f).Add(Icons.All["wood"](), -4, 38, .72f).Add(Icons.All["tile"](), 68, 62, .44f),
        ["category_homemade"] = () => new Figure().Add(Icons.All["jam"](), 44, -6, .64f).Add(Icons.All["bread"](), -2, 42, .64f).Add(Icons.All["cheese"](), 66, 64, .46f),
        ["category_crops"] = () => new Figure().Add(Harvest.Ear(), 98, 116, 1.04f, 14).Add(Creatures.Hen(), 0, 14, .88f),
        ["category_farming"] = () => new Figure()
            .Solid(Poly(5, 14, 58, 30, 30, 64, 12, 98, 30, 114, 58, 114, 116, 14, 116), Red, 8).Solid(Box(46, 66, 36, 52, 4), Cream, 4)
            .Line("M48 68L80 116M80 68L48 116M64 62V120", 4.5f, Red.Dark(.1f)).Solid(Circle(64, 44, 10), Cream, -3)
            .Solid(Tube("M10 60L28 28L64 10L100 28L118 60", 12), Gold.Light(.2f), 5),
        ["cart_timber"] = () => Cartload("wood"),
        ["cart_stone"] = () => Cartload("stone"),
        ["cart_tile"] = () => Cartload("tile"),
        ["barrel_nails"] = () => new Figure().Add(Icons.All["nails"](), 8, -2, .54f, -10).Add(Icons.All["nails"](), 52, -2, .54f, 10)
            .Solid("M26 44H102Q116 82 102 122H26Q12 82 26 44Z", Wood, 9).Line("M48 46Q42 82 48 120M80 46Q86 82 80 120", 3, Bark)
            .Mark(Box(10, 58, 108, 9, 0), Blue.Light(.3f)).Mark(Box(10, 99, 108, 9, 0), Blue.Light(.3f)),
        ["repairkits"] = () => new Figure().Add(Icons.All["repairkit"](), 26, 0, .6f).Add(Icons.All["repairkit"](), -4, 50, .6f).Add(Icons.All["repairkit"](), 56, 54, .6f),
        ["package_pearls01"] = () => Pouch(Purple).Solid(Circle(48, 26, 13), Cream, 6).Solid(Circle(78, 24, 12), Cream, 6).Solid(Circle(64, 16, 13), Cream, 6).Shine(Circle(59, 12, 3.5f), 1),
        ["sc_package13"] = () => Pouch(Teal).Add(Icons.All["coin"](), 10, -4, .44f, -12)
            .Add(Icons.All["coin"](), 62, -2, .44f, 10).Add(Icons.All["coin"](), 34, -14, .48f).Add(Icons.All["coin"](), 80, 80, .4f),
        ["hc_package13"] = () => Pouch(Blue).Add(Icons.All["gem"](), 8, 0, .46f, -14)
            .Add(Icons.All["gem"](), 66, 0, .46f, 14).Add(Icons.All["gem"](), 34, -12, .5f).Add(Icons.All["gem"](), 80, 82, .4f),
        ["resourcesbundle02"] = () => new Figure().Add(Pictures.All["tree"](), 0, -12, .58f, -14).Add(Icons.All["stone"](), 62, 8, .5f)
            .Solid("M8 54H120V96Q120 120 96 120H32Q8 120 8 96Z", Moss.Dark(.1f), 9).Line("M20 72V92Q20 108 36 108H92Q108 108 108 92V72", 3.5f, Gold.Light(.3f))
            .Solid(Box(4, 46, 120, 22, 9), Moss, 6).Solid(Circle(64, 74, 9), Gold, 4).Mark(Circle(61, 74, 1.6f), Bark).Mark(Circle(67, 74, 1.6f), Bark),
    };

    /// <summary>
    /// The ends stop at y = 62, behind the rim that Front lays from 50 to 66. It has to be added
    /// first, or it would cross the contents.
    /// </summary>
    private static Figure Handle() => new Figure().Solid(Tube("M20 62C20 -10 108 -10 108 62", 10), Wood, 4);

    /// <summary>
    /// Holds only the near side of a basket, without a handle or a back, so that callers can slip
    /// things in behind it. It is a complete picture of its own as well, since each call returns a
    /// new figure.
    /// </summary>
    public static Figure Front()
    {
        var basket = new Figure().Solid("M10 56H118L106 106Q103 118 92 118H36Q25 118 22 106Z", Tan.Dark(.18f), 8);
        // Weaves four rows of seven strips. The strips repeat every 18, and odd rows move by 9,
        // half of that, so that each strip lies under a gap: row 0 starts at x = 6 and row 1 at x
        // = 15.
        for (int row = 0; row < 4; row++)
            for (int i = 0; i < 7; i++) basket.Mark(Box(6 + i * 18 + row % 2 * 9, 70 + row * 12, 13, 8, 4), Tan.Light(.2f));
        // The rim goes on after the weave and covers the body's upper edge at y = 56.
        return basket.Solid(Box(5, 50, 118, 16, 8), Tan.Dark(.06f), 5);
    }

    /// <summary>
    /// Front of a box only, to be added after its goods. The two corner posts come after the cross
    /// lines and cover their ends.
    /// </summary>
    private static Figure Crate() => new Figure().Solid(Box(8, 58, 112, 60, 6), Wood, 7).Line("M8 78H120M8 98H120", 3.5f, Bark)
        .Solid(Box(8, 56, 14, 62, 4), Wood.Light(.15f), 4).Solid(Box(106, 56, 14, 62, 4), Wood.Light(.15f), 4);

    /// <summary>
    /// The good must be a key of Icons.All; there is no fallback to the pictures. Three copies are
    /// stacked, one above and two below, and the cart's side from y = 68 then covers the feet of
    /// the lower ones: an icon 128 high, at .54 from y = 20, reaches about 89. The wheel comes
    /// last, over the side.
    /// </summary>
    private static Figure Cartload(string good) => new Figure()
        .Add(Icons.All[good](), 30, -2, .54f).Add(Icons.All[good](), 2, 20, .54f).Add(Icons.All[good](), 52, 22, .54f)
        .Solid(Tube("M104 82L122 70", 7), Wood.Dark(.1f), 3).Solid(Poly(4, 4, 68, 112, 68, 104, 104, 12, 104), Wood, 6).Line("M6 86H110", 3, Bark)
        .Solid(Circle(56, 104, 21), Red, 6).Mark(Circle(56, 104, 14), Cream).Line("M42 104H70M56 90V118", 4, Red).Solid(Circle(56, 104, 5), Gold, 3);

    /// <summary>
    /// Unlike a basket it has no separate front: callers add pearls, coins or gems after it, so
    /// these lie over the neck and seem to spill out. The star, if 128 wide, spans about 41 at .32,
    /// which centres it near x = 64.
    /// </summary>
    private static Figure Pouch(SKColor cloth) => new Figure()
        .Solid("M34 30Q64 20 94 30L84 50C112 64 120 84 114 100C110 116 98 118 64 118C30 118 18 116 14 100C8 84 16 64 44 50Z", cloth, 11).Line("M36 50Q64 60 92 50", 7, Gold)
        .Add(Icons.All["star"](), 44, 64, .32f);
}
