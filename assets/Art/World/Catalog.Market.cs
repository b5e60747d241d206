/*
 * Builds the market square, the trading post and the wishing well from Kit shapes and registers
 * each under a name. AddMarket is the way in; it hands over the model methods as delegates. The
 * market, the post's goods and the well's wheel are split into layers, each a sprite of its own,
 * and Behind passes the model that can cover a layer. Layers line up only because they share their
 * placement: StallPlace for what belongs to a stall, one hub position for WheelFace and WheelRim.
 * The loops over stalls count to six, the number of rows in Stalls.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>Market, griffin's post and wishing well.</summary>
internal static partial class Catalog
{
    /// <summary>Two quiet cloths, so that the market does not outshine the castle.</summary>
    private static readonly Paint[] Canvas = [0xB5624E, 0xC49A5A];

    /// <summary>Where the six stalls stand, and which way they look.</summary>
    private static readonly (float X, float Z, int Side, Paint Clothes, Paint[] Goods)[] Stalls =
    [
        (-0.55f, 1.3f, 0, Red, [Orange, Leaf, 0xF7D13B]), (0.45f, 1.3f, 0, Sky, [Purple, Pink, Teal]), (1.45f, 1.3f, 0, Straw, [0xD98A3C, 0xE8B26A, 0xC9703A]),
        (-1.3f, 0.55f, 1, Pink, [0xFFF3E0, Straw, 0xE8824A]), (-1.3f, -0.45f, 1, Leaf, [Red, Straw, Leaf]), (-1.3f, -1.45f, 1, Purple, [0x6FA3C4, 0xE8956A, 0xC6D2E4]),
    ];

    private static void AddMarket()
    {
        Add("market_place01", MarketPlace);
        Sprites.Add("market_place01_awnings", new(MarketAwnings, Shadow: false, Behind: MarketPlace));
        for (int i = 0; i < 6; i++)
        {
            // A for loop has one variable for all its rounds, so the lambdas need a copy of their
            // own. Had they captured i, a call after the loop would see 6, past the end of Stalls.
            int stall = i;
            Sprites.Add($"market_place01_stall{i + 1}", new(k => MarketGoods(k, stall), Shadow: false, Behind: k => { MarketPlace(k); MarketAwnings(k); }));
            AddFrames($"sell-stall{i + 1}", 6, (k, time) => Seller(k, stall, time));
        }
        Sprites.Add("trading_post01", new(TradingPost));
        Sprites.Add("trading_post01_goods", new(k => { k.At(0.1f, 0.14f, -0.68f).Crate(0.26f, Red); k.At(0.42f, 0.14f, -0.72f).Basket(0.13f, Straw); k.At(0.68f, 0.14f, -0.62f).Crate(0.2f, 0xD98A3C); }, Shadow: false, Behind: TradingPost));
        Sprites.Add("wishing_well01", new(WishingWell));
        // The zoomed well, face and rim all double the kit and name the same room, so that the
        // separate pieces fit the whole.
        Sprites.Add("wishing_well01_zoomed", new(k => WishingWell(k.Size(2)), Shadow: false, Room: "well"));
        Sprites.Add("wishing_well01_face", new(k => WheelFace(k.Size(2)), Shadow: false, Outline: false, Room: "well"));
        Sprites.Add("wishing_well01_rim", new(k => WheelRim(k.Size(2)), Shadow: false, Outline: false, Behind: k => WheelFace(k.Size(2)), Room: "well"));
        // The coins scatter around the well's centre at z -0.22. The farthest corner is about 0.30
        // away, within the water's radius of 0.35, and the lowest coin, at 0.30, lies just above
        // the water at 0.05 + 0.24 = 0.29.
        Sprites.Add("wishing_well01_coins", new(k => { for (int i = 0; i < 16; i++) k.At(k.Random(-.22f, .22f), 0.30f + k.Random(0, 0.05f), -0.22f + k.Random(-.2f, .2f)).Ball(0.042f, 0.012f, 0.042f, Gold, 8); }, Shadow: false, Behind: WishingWell));
    }

    /// <summary>
    /// Gives the stall's own frame, standing on the 0.05 high base. Turn counts in quarter turns,
    /// so side 1 is 90 degrees. Offsets taken from the result are scaled by 1.12 too.
    /// </summary>
    private static Kit StallPlace(Kit k, int stall)
    {
        var (x, z, side, _, _) = Stalls[stall];
        return k.At(x, 0.05f, z).Turn(side).Size(1.12f);
    }

    private static void MarketPlace(Kit k)
    {
        k.Masonry(3.9f, 0.05f, 3.9f, Stone, 0.25f);
        // Thirteen slabs at a step of 0.298 reach 6 * 0.298 + 0.1425 = 1.93 from the centre, just
        // inside the base's 1.95.
        for (int i = 0; i < 13; i++)
            for (int j = 0; j < 13; j++)
                k.At((i - 6) * 0.298f, 0.035f, (j - 6) * 0.298f).Turn(k.Random(-0.03f, 0.03f)).Box(0.285f, 0.03f, 0.285f, k.Vary((i + j) % 4 == 0 ? 0xE9CFA0 : 0xDFC69C, 0.12f), 0.025f);
        for (int i = 0; i < 6; i++)
        {
            var stall = StallPlace(k, i);
            stall.Box(0.76f, 0.27f, 0.3f, k.Vary(Plank));
            for (int n = 0; n < 6; n++) stall.At((n - 2.5f) * 0.126f, 0.01f, -0.155f).Box(0.116f, 0.26f, 0.025f, k.Vary(Plank, 0.15f), 0.01f);
            stall.At(0, 0.27f, 0).Box(0.84f, 0.035f, 0.4f, k.Vary(Timber));
            // The remainder picks left or right, the whole-number division picks the row: n = 3
            // gives x 0.39, z 0.34 and the taller post of 1.0, which carries the high end of the
            // awning.
            for (int n = 0; n < 4; n++) stall.At(n % 2 * 0.78f - 0.39f, 0, n / 2 * 0.52f - 0.18f).Box(0.05f, n / 2 == 0 ? 0.82f : 1.0f, 0.05f, k.Vary(Timber));
            ClosedStall(stall, Canvas[i % 2]);
        }
        // Zanetta's tent, and a table at which prices are sung.
        var tent = k.At(-1.42f, 0.05f, 1.42f);
        tent.Turned(0x9C4A84, 0.02f, (0.42f, 0), (0.36f, 0.62f), (0, 0.62f));
        // Eight strips, half a quarter turn apart, close the circle. The nod follows the wall,
        // which narrows from 0.42 to 0.36 over 0.62, about 5.5 degrees.
        for (int i = 0; i < 8; i++) tent.Turn(i / 2f).At(0, 0.01f, -0.395f).Nod(5).Box(0.13f, 0.61f, 0.02f, Cream, 0.006f);
        tent.At(0, 0.6f, 0).ConeRoof(0.52f, 0.8f, 0x9C4A84, Straw);
        k.At(0.55f, 0.05f, -0.45f).Turned(Stone, 0.02f, (0.36f, 0), (0.34f, 0.09f), (0.2f, 0.09f), (0.14f, 0.42f), (0.2f, 0.5f), (0, 0.5f));
        k.At(0.55f, 0.55f, -0.45f).Bell(0.32f);
        k.At(0.55f, 0.05f, -0.45f).At(0, 0, -0.45f).Seat(0.4f);
        foreach (var (x, z) in new[] { (1.6f, -1.6f), (0.15f, -1.7f), (1.7f, 0.2f) }) k.At(x, 0.05f, z).Topiary(2, 1.1f);
        k.At(1.3f, 0.05f, -0.9f).Barrel();
        k.At(1.05f, 0.05f, -1.35f).Turn(0.4f).Cart(Straw);
    }

    /// <summary>A rolled cloth, pennants and a rose: no bare frame while the market is closed. All of it stays below the awning.</summary>
    private static void ClosedStall(Kit k, Paint cloth)
    {
        k.Pennants(new(-0.39f, 0.8f, -0.19f), new(0.39f, 0.8f, -0.19f), Cream, 0x9C4A84, Straw);
        // Seven stripes of 0.112 make 0.784, the distance between the posts.
        for (int n = 0; n < 7; n++)
        {
            var stripe = k.At((n - 3) * 0.112f, 0, 0);
            stripe.At(0, 0.3f, 0.33f).Box(0.112f, 0.62f, 0.015f, cloth.To(Cream, 0.25f), 0.004f);
            // Lean lays the turned shape on its side, so its height of 0.112 runs along the stall.
            // Starting half a stripe off centre, the pieces join into one roll.
            stripe.At(0.056f, 0.93f, 0.27f).Lean(90).Turned(n % 2 == 0 ? cloth : Cream, 0.005f, (0, 0), (0.085f, 0), (0.085f, 0.112f), (0, 0.112f));
            stripe.At(0, 0.02f, -0.2f).Plate([new(-0.056f, 0.29f), new(0.056f, 0.29f), new(0.056f, 0.17f), new(0, 0.12f), new(-0.056f, 0.17f)], 0.012f, n % 2 == 0 ? cloth : Cream, 0.004f);
        }
        // The rose climbs the front left post up to 0.76, below its top at 0.82, and blooms at n =
        // 1, 3 and 5.
        for (int n = 0; n < 7; n++)
        {
            var leaves = k.At(-0.37f + k.Random(-0.02f, 0.02f), 0.1f + n * 0.11f, -0.2f);
            leaves.Foliage(0.05f, 0.06f, 0.05f, Leaf, 0.036f);
            if (n % 2 == 1) leaves.At(0.04f, 0, -0.06f).Ball(0.03f, Pink, 5);
        }
    }

    private static void MarketAwnings(Kit k)
    {
        for (int i = 0; i < 6; i++)
        {
            var stall = StallPlace(k, i);
            stall.At(0, 1.07f, 0.4f).Awning(0.83f, 0.62f, Canvas[i % 2], 0.2f);
        }
    }

    private static void MarketGoods(Kit k, int number)
    {
        var stall = StallPlace(k, number);
        var goods = Stalls[number].Goods;
        for (int i = 0; i < 3; i++)
        {
            // 0.305 is the counter's top: 0.27 for the body and 0.035 for the board.
            var tray = stall.At((i - 1) * 0.26f, 0.305f, -0.03f);
            tray.Box(0.24f, 0.05f, 0.28f, k.Vary(Plank), 0.01f);
            // Three columns by four rows: j = 7 falls in the middle column and the third row, at z
            // 0.0325.
            for (int j = 0; j < 12; j++) tray.At((j % 3 - 1) * 0.07f, 0.06f + k.Random(0, 0.02f), (j / 3 - 1.5f) * 0.065f).Ball(0.042f, k.Vary(goods[i]) with { Gloss = 0.25f }, 6);
        }
        stall.At(0.3f, 0, -0.32f).Crate(0.19f, goods[0]);
        stall.At(-0.32f, 0, -0.3f).Basket(0.09f, goods[1]);
        // Undoes the stall's scale, because Seller applies 1.12 itself. The name must match the
        // frames registered in AddMarket.
        stall.At(Stalls[number].Side == 0 ? 0.16f : -0.16f, 0, -0.52f).Size(1 / 1.12f).Moves($"sell-stall{number + 1}");
    }

    private static void Seller(Kit k, int number, float time)
    {
        Pose[] poses = [default, new() { Glance = -0.35f }, new() { Glance = 0.35f }, new() { Right = 0.45f }, Pose.Attention(0.25f), Pose.Attention(0.75f)];
        Paint[] hair = [0x8A4A22, 0x3A2A2E, 0xC8642A, 0xD8D0C8, 0x3A2A2E, 0xF5B945], skins = [0xFFCFA0, 0xA8724C, 0xFFCFA0, 0xF2BC90, 0xC98E62, 0xFFCFA0];
        var (_, _, side, clothes, goods) = Stalls[number];
        var look = new Look(clothes, hair[number], number % 2 == 0 ? goods[1] : null, number % 2 == 1) { Skin = skins[number], Apron = Cream };
        // Time goes back to a pose index, so the frame count in AddMarket must equal the number of
        // poses. Rounding keeps 5/6 * 6 at 5 even if the float falls slightly short. The kit does
        // not come from StallPlace, so turn and size are set here.
        k.Turn(0.3f + side * 0.4f).Size(1.12f).Person(look, poses[(int)MathF.Round(time * poses.Length)]);
    }

    private static void TradingPost(Kit k)
    {
        k.Masonry(1.75f, 0.14f, 1.75f, Stone, 0.2f);
        k.At(-0.32f, 0.14f, 0.32f).House(0.95f, 0.95f, 0.72f, 0.72f, Plaster, Blue, true, 0);
        k.At(-0.32f, 0.14f, -0.17f).Door(0.28f, 0.48f, Red);
        k.At(-0.32f, 0.96f, -0.18f).Window(0.14f, 0.2f);
        // Turning before moving swings the window round the post's centre to x 0.17, just outside
        // the house wall at -0.32 + 0.95 / 2 = 0.155.
        k.Turn(1).At(0.32f, 0.44f, -0.17f).Window(0.24f, 0.26f, Blue, true);
        k.At(0.55f, 0.14f, 0.62f).Tower(0.2f, 1.3f, 0xF6E6D2, Blue, Straw, 0.7f);
        k.At(-0.62f, 0.14f, -0.62f).Crate(0.26f, Orange);
        k.At(-0.32f, 0.14f, -0.70f).Crate(0.2f);
        k.At(0.72f, 0.14f, 0.18f).Sack(0.18f);
        k.At(-0.72f, 0.14f, -0.25f).Barrel();
    }

    private static void WishingWell(Kit k)
    {
        k.Turned(Stone, 0.02f, (0.92f, 0), (0.90f, 0.05f), (0, 0.05f));
        k.Tiles(Kit.Round(0.9f, 0.86f, 0.07f), 1, 0.2f, Stone.To(White, 0.2f), 0.05f, true, true);
        var well = k.At(0, 0.05f, -0.22f);
        well.Turned(DarkStone, 0.02f, (0.42f, 0), (0.42f, 0.30f), (0.33f, 0.30f), (0.33f, 0.15f));
        well.Tiles(Kit.Round(0.425f, 0.425f, 0.27f), 3, 0.17f, Stone, 0.04f, true, true);
        well.At(0, 0.27f, 0).Tiles(Kit.Round(0.40f, 0.40f, 0.07f), 1, 0.17f, Cream, 0.08f, true, true);
        // The water is wider than the 0.33 opening, so its edge is sunk in the wall and leaves no
        // gap.
        well.At(0, 0.24f, 0).Turned(Water, 0, (0.35f, 0), (0, 0.001f));
        for (int i = 0; i < 12; i++) well.At(k.Random(-.2f, .2f), 0.245f, k.Random(-.2f, .2f)).Ball(0.032f, 0.01f, 0.032f, Gold, 6);

        foreach (float x in new[] { -0.34f, 0.34f }) k.At(x, 0.05f, 0.36f).Lean(-x * 30).Box(0.12f, 1.05f, 0.12f, k.Vary(Timber));
        WheelFace(k);
        WheelRim(k);
        k.At(0.72f, 0, -0.55f).Bush(0.5f, Leaf, Pink, White);
        k.At(-0.74f, 0, -0.40f).Bush(0.5f, Leaf, Red, Straw);
    }

    private static void WheelFace(Kit k)
    {
        Paint[] colors = [Red, Straw, Teal, Pink, Blue, Orange, Purple, Leaf];
        for (int i = 0; i < 8; i++)
        {
            var field = k.At(0, 1.06f, 0.22f).Lean(i * 45);
            // The outer corners lie 22.5 degrees to either side, since 0.222 / 0.536 is the
            // tangent of that angle, so eight fields at 45 degrees meet without gaps.
            field.Plate([new(0, 0), new(0.222f, 0.536f), new(0.115f, 0.568f), new(0, 0.58f), new(-0.115f, 0.568f), new(-0.222f, 0.536f)], 0.03f, colors[i], 0.006f);
            field.At(0, 0.40f, -0.03f).Ball(0.062f, 0.062f, 0.02f, i % 2 == 0 ? Gold : Cream, 7);
        }
    }

    /// <summary>What stands still while the face turns.</summary>
    private static void WheelRim(Kit k)
    {
        var wheel = k.At(0, 1.06f, 0.22f);
        // Nod tips the turning axis level, so the profile's heights become depth. The inner radius
        // of 0.58 is just where the fields end.
        wheel.Nod(-90).Turned(Gold, 0.01f, (0, -0.05f), (0.62f, -0.05f), (0.66f, -0.02f), (0.66f, 0.06f), (0.58f, 0.06f), (0.58f, 0));
        // The extra 22.5 degrees puts each light over a border between fields at rest.
        for (int i = 0; i < 8; i++) wheel.Lean(i * 45 + 22.5f).At(0, 0.62f, -0.06f).Ball(0.04f, new Paint(0xFFF2B0, 0.3f, 1.1f), 6);
        wheel.At(0, 0, -0.04f).Ball(0.12f, 0.12f, 0.06f, Gold);
        // The tip reaches down to 0.60 - 0.05 = 0.55, over the fields' edge at 0.58, and so marks
        // the topmost one.
        wheel.At(0, 0.60f, -0.07f).Plate([new(-0.07f, 0.13f), new(0.07f, 0.13f), new(0, -0.05f)], 0.04f, Red);
    }
}
