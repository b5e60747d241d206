/*
 * Fills the sprite catalogue with old buildings and landmarks, from a ruined cottage to a
 * lighthouse. AddOldPlaces ties catalogue names to drawing methods, which build their picture by
 * chaining calls on a Kit: At, Turn and Size give a moved kit, while the kit they started from
 * stays where it was. The front lies towards negative z, Turn counts quarter turns, and Turn(1)
 * faces positive x. Where a place has levels, an early return divides the states, so the position
 * of a line decides in which of them it shows. Moving figures are called up by name through Moves,
 * and that name must match the one their frames are registered under.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>Places that were here before the player, and what becomes of them.</summary>
internal static partial class Catalog
{
    /// <summary>
    /// A place with changing contents is split over several entries: the fixed drawing, a "ready"
    /// part, and sprites or frames for what moves. They are drawn apart but positioned by the same
    /// plot, so shifting something in a drawing method means checking its parts here too.
    /// </summary>
    private static void AddOldPlaces()
    {
        // The 2 agrees with what ReedCottage tells apart: level 1 is the ruin, level 2 the mended
        // house.
        Add("reed_cottage01", 2, ReedCottage);
        Add("star_tower01", 2, StarTower);
        // Three names share one method with a fixed stage, so a change to the hill shows in the
        // two sites and in the finished tent alike.
        Add("moss_site01", k => MossHill(k, 1));
        Add("moss_site02", k => MossHill(k, 2));
        Add("tribe_shaman_tent01", k => MossHill(k, 3));
        Add("merchant_house01", 2, MerchantHouse);
        Add("birdcage01", Aviary);
        Add("clover01", LuckyClover);
        AddPart("clover01", "ready", k => { k.At(0.05f, 0.98f, 0.02f).Gem(0.2f, 0x6FD8F0); });
        Add("dragonnest01", 2, DragonNest);
        // Once more, because the dragon walks behind it.
        Sprites.Add("dragonnest01_fence", new(k => NestFence(k, 2), Shadow: false));
        // The name must stay the same as in the Moves call of DragonNest. Turn takes quarter
        // turns, so an advance of 1 in time swings the dragon by 0.9 of them, which is 81 degrees.
        AddFrames("muse-dragon", 3, (k, time) => k.Turn(0.25f + time * 0.9f).Size(1.05f).Dragon(0xC77BE0));
        // Five pearls from x -0.55 to -0.03; i % 2 shifts them between z -1.12 and -1.03 so that
        // they lie in a zigzag, still inside the front fence at -1.36.
        AddPart("dragonnest01", "ready", k => { for (int i = 0; i < 5; i++) k.At(-0.55f + i * 0.13f, 0.05f, -1.12f + i % 2 * 0.09f).Ball(0.07f, new Paint(0xFFF2F8, 1), 9); });
        Add("misthollow01", MistHollow);
        // The row at z -1.62 lies in front of the bed but still on the yard, which is 3.7 deep and
        // so ends at -1.85.
        AddPart("misthollow01", "ready", k => { foreach (var (x, glass) in new[] { (-0.5f, 0x5FD08A), (-0.2f, 0xF4F8FF), (0.1f, 0xF0566A) }) k.At(x, 0.04f, -1.62f).Gem(0.13f, glass); });
        // Kept out of MistHollow, so the bed there is empty and its sleeper can be drawn
        // separately, as mist.
        Sprites.Add("misthollow01_nimbo", new(k => k.At(0, 0.1f, 0.1f).Nimbo(), Shadow: false, Mist: true));
        // Five levels, of which the last two have the same three storeys: level 4 still wears its
        // scaffolding, level 5 has the lamp.
        Add("giant_tower01", 5, Lighthouse);
        // The small towers reuse Lighthouse at 0.3 of the size. Level 3 gives two storeys in
        // scaffolding, level 5 the finished tower and level 1 a bare foundation, so a change to
        // those levels changes these sprites as well.
        Sprites.Add("giant_tower_small", new(k => Lighthouse(k.Size(0.3f), 3), Shadow: false));
        Sprites.Add("giant_tower_final", new(k => Lighthouse(k.Size(0.3f), 5), Shadow: false));
        Sprites.Add("giant_tower_destructed", new(k => Lighthouse(k.Size(0.3f), 1), Shadow: false));
    }

    /// <summary>
    /// Draws with two kits: k is worn in the ruin and carries the house, while place stays unworn
    /// for the plants, buckets and repairs around it. Taking the wrong one gives new things the
    /// look of old ones or the reverse.
    /// </summary>
    private static void ReedCottage(Kit place, int level)
    {
        bool ruin = level == 1;
        var k = ruin ? place.Worn(0.75f) : place;
        var reed = ruin ? 0xC2A66A : Thatch;
        for (int i = 0; i < 22; i++) place.At(-1.25f + place.Random(0, 0.7f), 0, 0.75f + place.Random(0, 0.6f)).Reed(place.Random(0.4f, 0.75f));
        var house = k.At(-0.15f, 0, 0.3f);
        // The footprint is square, 1.45 each way, so a wall stands 0.725 from the middle. Doors
        // and windows go at 0.74, just in front of it, and the same distance serves the side wall
        // after Turn(1).
        house.House(1.45f, 1.45f, 0.62f, 1.05f, 0xF2E2C2, reed);
        house.At(0, 0, -0.74f).Door(0.36f, 0.52f, ruin ? Timber : Red);
        house.At(0, 1.0f, -0.74f).Window(0.2f, 0.26f, glass: ruin ? DarkGlass : null);
        foreach (float x in new[] { -0.48f, 0.48f }) house.At(x, 0.26f, -0.74f).Window(0.18f, 0.26f, Sky, !ruin, ruin ? DarkGlass : null);
        foreach (float x in new[] { -0.38f, 0.38f }) house.Turn(1).At(x, 0.26f, -0.74f).Window(0.22f, 0.26f, Sky, !ruin, ruin ? DarkGlass : null);
        house.At(0.38f, 1.05f, 0.35f).Chimney(0.75f, 0.26f);
        if (ruin)
        {
            // It leaks only when it rains.
            foreach (var (x, z) in new[] { (0.95f, -0.45f), (0.75f, -0.85f), (-0.75f, -0.95f), (0.2f, -1.1f) }) place.At(x, 0, z).Bucket(Water, 0.085f);
            // From here the kit lies in the slope of the right-hand roof: y runs up the roof and
            // negative z points out of it. Boards at -0.07 therefore lie under the battens at
            // -0.1.
            var patch = place.At(0.31f, 1.13f, 0.1f).Turn(1).Nod(38);
            // Four boards 0.115 wide at steps of 0.125, centred by i - 1.5. They lean by -4, -1, 2
            // and 5 degrees, so that no two are parallel.
            for (int i = 0; i < 4; i++) patch.At((i - 1.5f) * 0.125f, -0.24f + i % 2 * 0.05f, -0.07f).Lean(i * 3 - 4).Box(0.115f, 0.46f, 0.03f, place.Vary(Plank, 0.2f), 0.01f);
            foreach (float y in new[] { -0.13f, 0.12f }) patch.At(0, y, -0.1f).Lean(y * 40).Box(0.6f, 0.055f, 0.03f, place.Vary(Timber), 0.01f);
            for (int i = 0; i < 9; i++) place.At(place.Random(-1.2f, 1.2f), 0, place.Random(-1.3f, -0.7f)).Grass(0.2f, 8);
            for (int i = 0; i < 5; i++) k.At(0.85f + i * 0.05f, 0.03f, 0.6f - i * 0.2f).Turn(k.Random(0.5f, 1.4f)).Box(0.4f, 0.035f, 0.07f, k.Vary(Timber, 0.2f));
            // The walls, door, windows and chimney above belong to both states; what follows is
            // for the mended house only.
            return;
        }
        // Counted from the plot this is x 0.27, z 0.1, almost the spot where the ruin has its
        // patch of boards. The dormer takes the place of the hole, so move both together.
        house.At(0.42f, 0.82f, -0.2f).Turn(1).Dormer(reed, Sky);
        place.At(0.6f, 0, -0.95f).Turn(0.4f).Seat(0.5f, Sky);
        place.At(0.25f, 0, -1.05f).Basket(0.11f, Pink, 0.55f);
        place.At(-0.8f, 0, -1.0f).Bush(0.7f, Leaf, Pink, White);
        place.At(1.15f, 0, 0.1f).Bush(0.7f, Leaf, Red, Straw);
        place.At(1.1f, 0, 0.95f).RoundTree(0.85f, Leaf, Red);
        for (int i = 0; i < 5; i++) place.At(-0.62f + i * 0.12f, 0, -1.3f).Flower(place.Pick(Pink, Straw, Purple), 0.14f, 0.05f);
        place.Turn(0).At(-0.85f, 0, -1.35f).Fence(0.8f, 0.18f);
    }

    /// <summary>
    /// Level 2 is handed over whole to WizardTower; any other level draws the ruin. The two share
    /// no code, but the base and the tower's measures are the same in both, and must be changed in
    /// both if the ruin is to remain the same tower.
    /// </summary>
    private static void StarTower(Kit place, int level)
    {
        if (level == 2)
        {
            WizardTower(place);
            return;
        }
        var k = place.Worn(0.6f);
        k.Turned(DarkStone, 0.02f, (0.72f, 0), (0.66f, 0.08f), (0, 0.08f));
        // No roof colour is given here, unlike in WizardTower, because the remains of the roof are
        // put on by hand below.
        k.At(0, 0.05f, 0).Tower(0.46f, 1.65f, 0xE8DDF2, glass: DarkGlass);
        // Of the roof only the rafters and a few tiles are left, which is good for seeing stars.
        for (int i = 0; i < 7; i++) k.At(0, 1.85f, 0).Turn(i * 4f / 7).At(0, 0, -0.46f).Nod(24).Box(0.06f, i is 0 or 1 ? 0.5f : 1.1f, 0.06f, k.Vary(Timber));
        // Squeezes u into 0.36 to 0.91 before asking the round surface, so the tiles cover only
        // 0.55 of the way round and leave the rest of the rafters bare.
        k.At(0, 1.92f, 0).Tiles((u, v) => Kit.Round(0.52f, 0.2f, 0.7f)(0.36f + u * 0.55f, v), 6, 0.13f, Purple);
        // The stairs have left; Celestin has been upstairs since Tuesday.
        k.At(0, 0.62f, -0.47f).Door(0.26f, 0.42f, Purple, Stone);
        // Six rungs from height 0.08 to 0.53, ending below the door at 0.62. Every second one is
        // shifted by 0.02, which makes the ladder look knotted by hand.
        for (int i = 0; i < 6; i++) place.At(0.02f * (i % 2), 0.08f + i * 0.09f, -0.56f).Box(0.17f, 0.02f, 0.03f, Plank, 0.006f);
        // The side ropes run at the depth of the rungs, z -0.56, and bulge forward by 0.01 in the
        // middle. Moving the ladder means changing these points and the rungs together.
        foreach (float x in new[] { -0.08f, 0.09f }) place.Rope(Straw, 0.010f, 0.010f, new(x, 0.66f, -0.56f), new(x, 0.4f, -0.57f), new(x, 0.1f, -0.56f));
        for (int i = 0; i < 9; i++) k.At(k.Random(-0.8f, 0.8f), 0, k.Random(-0.9f, -0.6f)).Turn(k.Random(0, 4)).Box(0.2f, 0.07f, 0.12f, k.Vary(Stone), 0.02f);
        place.At(0.3f, 0, -0.8f).Basket(0.12f, Red);
        place.At(-0.68f, 0, -0.35f).Bush(0.6f, 0x5FB5A0);
        place.At(0.75f, 0, 0.1f).Grass(0.22f, 9);
        // The tower wall ends at 1.7, so at 1.82 the telescope looks out between the rafters.
        place.At(0.08f, 1.82f, -0.1f).Turn(1.2f).Telescope(0.7f);
    }

    /// <summary>
    /// Stage 1 is the untouched hill, stage 2 has a door and building timber, and stage 3 is lived
    /// in. The stages add up through the early returns, except that the umbrella and its two stones
    /// belong to stage 1 and the timber to stage 2.
    /// </summary>
    private static void MossHill(Kit k, int stage)
    {
        Paint moss = 0x6FA84A;
        k.At(-0.1f, 0, 0.25f).Mound(1.22f, 1.05f, 1.1f, moss);
        k.At(0.25f, 0.82f, 0.5f).Chimney(0.5f, 0.2f);
        k.At(-0.75f, 0.62f, 0.55f).PineTree(0.5f);
        foreach (var (x, z, size, hat) in new[] { (0.95f, -0.85f, 0.5f, 0xE8503A), (1.15f, -0.6f, 0.32f, 0xF2A65A), (-1.1f, -0.75f, 0.42f, 0x8A6BD0) }) k.At(x, 0, z).Mushroom(size, hat);
        for (int i = 0; i < 9; i++) k.At(k.Random(-1.2f, 1.2f), 0, k.Random(-1.3f, -0.9f)).Grass(0.15f);
        if (stage == 1)
        {
            // Smoke from a molehill, and a very small umbrella.
            k.At(0.1f, 0.42f, -0.72f).Nod(-24).Umbrella(0.13f, 0.24f, Leaf, DeepLeaf);
            k.At(-0.35f, 0, -0.98f).Rock(0.13f, Stone);
            k.At(0.05f, 0, -1.08f).Rock(0.09f, Stone);
            return;
        }
        // The entrance is layered towards the viewer: crag, stone ring, door leaf, boards, knob,
        // each at a smaller z than the one before. Swapping two of these depths would bury one in
        // the other.
        var front = k.At(0, 0, -0.78f);
        front.At(0, 0, 0.12f).Crag(0.95f, 0.62f, 0.35f, 0xC4B8A6);
        front.At(0, 0, -0.1f).Plate(Kit.Circle(0.27f, 0.24f), 0.09f, Stone, 0.03f);
        front.At(0, 0, -0.16f).Plate(Kit.Circle(0.21f, 0.24f), 0.05f, Leaf.To(DeepLeaf, 0.35f), 0.02f);
        // Cuts five boards to the round of the door. The middle one goes from 0.06 to 0.42, the
        // outer ones from 0.108 to 0.372; the foot rises by half of what the length loses, so the
        // centre stays at 0.24, as in the two circles.
        for (int i = -2; i <= 2; i++) front.At(i * 0.08f, 0.06f + 0.012f * i * i, -0.215f).Box(0.07f, 0.36f - 0.024f * i * i, 0.015f, k.Vary(Leaf.To(DeepLeaf, 0.35f), 0.12f), 0.006f);
        front.At(0.1f, 0.24f, -0.235f).Ball(0.024f, Gold, 6);
        k.At(0, 0, -1.12f).Box(0.42f, 0.04f, 0.3f, Stone, 0.015f);
        if (stage == 2)
        {
            k.At(-0.62f, 0, -1.05f).Logs(2, 0.055f, 0.35f);
            k.At(0.52f, 0, -1.1f).Boards(4, 0.5f, 0.22f);
            // The posts reach 0.95 and the beam on them is 1.15 long, so it sticks out by 0.075 at
            // both ends.
            foreach (float x in new[] { -0.5f, 0.5f }) k.At(x, 0, -0.98f).Box(0.05f, 0.95f, 0.05f, k.Vary(Plank));
            k.At(0, 0.9f, -0.98f).Box(1.15f, 0.05f, 0.05f, k.Vary(Plank));
            k.At(0.05f, 0.66f, -1.0f).Box(0.95f, 0.03f, 0.14f, k.Vary(Plank));
            return;
        }
        // Quarter turns again: about 43, 76 and 108 degrees, from the front round to the
        // right-hand side.
        foreach (float a in new[] { 0.48f, 0.84f, 1.2f })
        {
            // Starts from the middle of the mound, turns, and only then steps outwards, so the
            // windows follow the curve of the hill. If the mound moves, this first point has to
            // move with it.
            var window = k.At(-0.1f, 0, 0.25f).Turn(a).At(0, 0.36f, -1.16f).Nod(14);
            window.RoundWindow(0.14f, Stone);
            // A little roof over the window. The profile starts at radius 0 and height 0, which
            // closes it underneath, where it hangs free.
            window.At(0, 0.14f, 0.02f).Turned(0xE8503A, 0.03f, (0, 0), (0.24f, 0), (0.18f, 0.1f), (0, 0.16f));
        }
        k.At(-0.35f, 1.0f, 0.1f).Size(0.9f).Mushroom(0.62f, 0xE8503A);
        k.At(0.55f, 0.52f, -0.42f).Size(0.9f).Mushroom(0.42f, 0xF2A65A);
        foreach (float x in new[] { -0.42f, 0.42f }) k.At(x, 0, -1.2f).Lantern(0.5f);
        k.At(0.85f, 0, -1.15f).Table(0.13f, 0.13f);
        k.At(0.85f, 0.16f, -1.15f).Jug(0.055f, Sky);
        // Strung between the two lanterns, which stand at the same x of -0.42 and 0.42.
        k.Pennants(new(-0.42f, 0.7f, -1.15f), new(0.42f, 0.7f, -1.15f), Leaf, Straw, Purple);
    }

    private static void MerchantHouse(Kit k, int level)
    {
        Paint plum = 0x9C4A84, wall = 0xFFE9D2;
        // The wall height is all that differs in the body of the house. Whatever sits on the roof
        // or gable is placed from it, while the ground floor has fixed heights that fit under both
        // 0.72 and 1.0.
        float height = level == 1 ? 0.72f : 1.0f;
        k.At(-0.15f, 0, 0.22f).House(1.2f, 1.2f, height, 0.8f, wall, plum, trim: Gold);
        k.At(-0.38f, 0, -0.39f).Door(0.3f, 0.52f, plum, Gold.To(Stone, 0.4f));
        k.At(0.16f, 0.26f, -0.39f).Window(0.3f, 0.32f, null, true);
        k.At(0.16f, 0.66f, -0.38f).Awning(0.5f, 0.28f, plum);
        k.At(-0.15f, height + 0.26f, -0.40f).RoundWindow(0.13f, Gold);
        // These turn about the plot and not about the house, so its offset must be added by hand:
        // the middle at z 0.22 becomes x + 0.22, and the right wall, at -0.15 + 0.6, gives 0.45
        // plus 0.01 to stand clear.
        foreach (float x in new[] { -0.28f, 0.28f }) k.Turn(1).At(x + 0.22f, 0.28f, -0.46f).Window(0.2f, 0.28f, plum, true);
        k.At(0.15f, height + 0.35f, 0.5f).Chimney(0.5f, 0.2f);
        // Six purses, one scale.
        var scale = k.At(0.55f, 0, -0.72f);
        scale.Table(0.2f, 0.2f, plum);
        scale.At(0, 0.22f, 0).Turned(Gold, 0.004f, (0.05f, 0), (0.012f, 0.02f), (0.012f, 0.26f), (0, 0.28f));
        scale.At(0, 0.46f, 0).Lean(8).Box(0.3f, 0.016f, 0.016f, Gold, 0.005f);
        // The pans follow the tilt of the beam: the left one hangs at 0.317 and the right one at
        // 0.283.
        foreach (float x in new[] { -0.14f, 0.14f }) scale.At(x, 0.3f - x * 0.12f, 0).Turned(Gold, 0.003f, (0, 0), (0.07f, 0.025f), (0.06f, 0.025f), (0, 0.01f));
        // Two rows of three. Both i % 3 and i / 3 are whole numbers, and the division must remain
        // one of integers, or the rows would slide into a slope.
        for (int i = 0; i < 6; i++) k.At(-0.82f + i % 3 * 0.16f, 0, -0.62f - i / 3 * 0.16f).Purse(0.07f, k.Pick(Red, plum, Sky, Leaf, Orange));
        if (level == 1) return;

        // The upper windows start at 0.74, above the 0.72 wall of level 1, so they have to stay
        // behind the return.
        foreach (float x in new[] { -0.38f, 0.12f }) k.At(x, 0.74f, -0.39f).Window(0.16f, 0.24f, plum);
        k.At(0.2f, height + 0.15f, 0.05f).Turn(1).Dormer(plum, Gold);
        // Fixed heights are enough here, since only the wall of 1.0 gets this far. The storey
        // rises out of the roof from 1.4 to 1.95 and the dome sits on it at 1.97.
        k.At(-0.15f, 1.4f, 0.1f).Storey(0.55f, 0.55f, 0.55f, wall);
        k.At(-0.15f, 1.97f, 0.1f).OnionDome(0.42f, Coral with { Gloss = 0.4f }, Cream);
        k.At(0.82f, 0, 0.35f).Crate(0.24f, Orange);
        k.At(0.82f, 0.2f, 0.35f).Crate(0.2f, Pink);
        k.At(0.85f, 0, -0.05f).Barrel();
        k.At(-0.86f, 0, -0.25f).Lantern(0.65f);
    }

    private static void LuckyClover(Kit k)
    {
        k.Turned(Stone, 0.02f, (0.86f, 0), (0.84f, 0.06f), (0, 0.06f));
        k.At(0, 0.03f, 0).Tiles(Kit.Round(0.855f, 0.85f, 0.07f), 1, 0.2f, Stone.To(White, 0.2f), 0.04f, true, true);
        k.At(0, 0.03f, 0).Mound(0.74f, 0.18f, 0.74f, Grass);
        k.At(0, 0.15f, 0).Clover(0.72f, 0.62f);
        foreach (var (x, z, size, height) in new[] { (0.42f, -0.28f, 0.28f, 0.22f), (-0.4f, -0.35f, 0.32f, 0.28f), (-0.5f, 0.2f, 0.26f, 0.34f), (0.05f, -0.52f, 0.22f, 0.14f), (0.5f, 0.25f, 0.26f, 0.3f) }) k.At(x, 0.1f, z).Clover(size, height);
        // A ladybird counts the leaves.
        var beetle = k.At(0.28f, 0.84f, -0.25f).Turn(0.6f);
        beetle.Ball(0.05f, 0.035f, 0.06f, Red with { Gloss = 0.7f }, 9);
        beetle.At(0, 0, -0.055f).Ball(0.026f, DarkTimber, 7);
        foreach (var (x, z) in new[] { (-0.02f, -0.02f), (0.025f, 0), (-0.015f, 0.028f) }) beetle.At(x, 0.03f, z).Ball(0.011f, 0.008f, 0.011f, DarkTimber, 5);
    }

    /// <summary>The two sides in front come first.</summary>
    private static void NestFence(Kit k, int sides)
    {
        // A fence 2.72 long at half that distance, 1.36, meets its neighbour at the corner. With
        // two sides this gives the front and the right; the nest itself asks for four.
        for (int side = 0; side < sides; side++) k.Turn(side).At(0, 0, -1.36f).Fence(2.72f, 0.24f, Timber);
    }

    /// <summary>All stands at the back: the front half is the dragon's.</summary>
    private static void DragonNest(Kit k, int level)
    {
        NestFence(k, 4);
        for (int i = 0; i < 11; i++)
        {
            // The angle goes from -0.65 to 2.35 radians, which leads the rocks from the left of
            // the nest round to its back and leaves the front open.
            float a = i * 0.3f - 0.65f;
            // The sine makes an arch of the heights: little at the ends, and in the middle about
            // 0.6 at level 1 or 0.9 at level 2, plus up to 0.1 by chance.
            k.At(-0.5f - MathF.Cos(a) * 0.68f, 0, 0.5f + MathF.Sin(a) * 0.68f).Turn(k.Random(-0.4f, 0.4f)).Lean(k.Random(-8, 8)).Box(k.Random(0.3f, 0.46f), 0.3f + (level == 1 ? 0.3f : 0.6f) * MathF.Sin(i * 0.3f) + k.Random(0, 0.1f), k.Random(0.3f, 0.42f), k.Vary(0xBFA9A6, 0.14f), 0.09f);
        }
        if (level == 1) k.At(-1.2f, 0.1f, 1.2f).PineTree(0.85f);
        var nest = k.At(-0.46f, 0, 0.46f);
        // The profile climbs to the rim at 0.46 and comes down again inside to 0.04, so the nest
        // is a bowl and not a lid.
        nest.Turned(Straw, 0.03f, (0.44f, 0), (0.46f, 0.09f), (0.34f, 0.11f), (0.30f, 0.04f), (0, 0.04f));
        for (int i = 0; i < 90; i++)
        {
            // Steps of 2.4 radians, close to the golden angle, spread the straws evenly without
            // visible rows.
            float a = i * 2.4f, r = k.Random(0.34f, 0.47f);
            // Changes radians into quarter turns with 2 / pi. That alone would point the straw
            // outwards; the extra 1 lays it along the rim, and chance disturbs it a little.
            nest.At(MathF.Cos(a) * r, k.Random(0.06f, 0.13f), MathF.Sin(a) * r).Turn(a * 2 / MathF.PI + 1 + k.Random(-0.2f, 0.2f)).Box(0.2f, 0.03f, 0.03f, k.Vary(Straw, 0.25f), 0.01f);
        }
        foreach (var (x, z, paint) in new[] { (-0.14f, -0.08f, Pink), (0.12f, -0.14f, Teal), (0.02f, 0.14f, Straw) })
        {
            nest.At(x, 0.15f, z).Ball(0.10f, 0.135f, 0.10f, paint with { Gloss = 0.4f });
            // The absolute value holds the spots on the front half of the egg, where they are
            // seen, while i carries them from 0.12 up to 0.23.
            for (int i = 0; i < 6; i++) { float a = i * 2.4f; nest.At(x + MathF.Cos(a) * 0.07f, 0.12f + i * 0.022f, z - MathF.Abs(MathF.Sin(a)) * 0.075f).Ball(0.02f, Cream, 5); }
        }
        k.At(-1.05f, 0, -0.95f).Crate(0.28f, Orange);
        k.At(1.08f, 0, 1.0f).Bush(0.7f, Leaf, Red, Straw);
        for (int i = 0; i < 6; i++) k.At(k.Random(-1.1f, 1.1f), 0, k.Random(-1.2f, -0.4f)).Grass();
        if (level == 1) return;

        // Only the spot for the dragon; its picture comes from the frames registered in
        // AddOldPlaces. The back right corner is left free for it.
        k.At(0.62f, 0, 0.78f).Moves("muse-dragon");
        // Stands where level 1 has its pine tree, which is why that tree is drawn for level 1
        // only. The large crystal grows out of this boulder.
        k.At(-1.08f, 0, 1.08f).Boulder(0.42f, 1.1f, 0.42f, false);
        k.At(-1.08f, 0.85f, 1.08f).Size(0.75f, 1, 0.75f).Crystal(1.35f, 0xE070C8);
        k.At(-0.45f, 0.6f, 1.15f).Crystal(0.75f, 0x7FD8E8);
        k.At(-1.12f, 0, -0.5f).Crystal(0.45f, 0x7FD8E8);
        k.Pennants(new(-1.2f, 1.4f, 1.2f), new(1.3f, 0.95f, 1.36f), Purple, Straw, Leaf, Coral);
        k.Pennants(new(-1.2f, 1.4f, 1.2f), new(-1.36f, 0.95f, -1.3f), Purple, Straw, Leaf, Coral);
        // Posts for the far ends of both pennant lines. They are 1 high and the lines arrive at
        // 0.95; the near ends meet over the boulder.
        foreach (var (x, z) in new[] { (1.3f, 1.36f), (-1.36f, -1.3f) }) k.At(x, 0, z).Box(0.05f, 1, 0.05f, Timber);
    }

    private static void MistHollow(Kit k)
    {
        k.Yard(3.7f, 3.7f, 0x8FB07A);
        for (int i = 0; i < 26; i++)
        {
            // Runs clockwise or not, the ring must leave the front open: it begins at 0.75 radians
            // on the left and stops after 5.55 on the right, a gap of about 85 degrees. The cosine
            // raises the back to 0.65, while the front half stays at 0.3.
            float a = 0.75f + i * 0.2f;
            if (a > 5.55f) break;
            k.At(-MathF.Sin(a) * 1.65f, 0, -MathF.Cos(a) * 1.65f).Mound(0.42f, 0.3f + 0.35f * MathF.Max(0, -MathF.Cos(a)), 0.42f, 0x74A858);
        }
        // A bed for somebody without edges.
        var bed = k.At(0, 0, 0.15f);
        bed.Box(2.1f, 0.2f, 1.75f, Timber, 0.06f);
        bed.At(0, 0.16f, 0).Box(1.98f, 0.2f, 1.62f, 0xFFF8EA, 0.1f);
        // The power of 30 keeps the blanket flat and drops it only at the very edge: nine tenths
        // of the way out it has sunk by 0.014, at the end by 0.34. The pillow side does not drop.
        // Factors of 7.99 and 4.99 keep u and v of 1 within eight columns and five rows; the row
        // shifts the colours, and sums of 4 and of 9 to 11 become Teal.
        bed.At(0, 0.2f, -0.3f).Sheet((u, v) => new((u - 0.5f) * 2.08f, 0.2f + 0.05f * Noise.Smooth(new(u * 7, 0, v * 5)) - 0.34f * MathF.Pow(MathF.Abs(u * 2 - 1), 30) - 0.34f * MathF.Pow(1 - v, 30), (v - 0.5f) * 1.15f), 40, 30, Purple, (u, v) => ((int)(u * 7.99f) + (int)(v * 4.99f) * 3 % 5) switch { 0 or 5 => Purple, 1 or 6 => Straw, 2 or 7 => Pink, 3 or 8 => Sky, _ => Teal });
        foreach (float x in new[] { -0.48f, 0.48f }) bed.At(x, 0.4f, 0.55f).Nod(-14).Ball(0.46f, 0.13f, 0.27f, White, 14);
        bed.At(0, 0, 0.92f).Plate([new(-1.1f, 0), new(1.1f, 0), new(1.1f, 0.62f), new(0.7f, 0.85f), new(0, 0.95f), new(-0.7f, 0.85f), new(-1.1f, 0.62f)], 0.1f, Plank, 0.04f);
        bed.At(0, 0.62f, 0.81f).Moon(0.2f);
        foreach (float x in new[] { -1.08f, 1.08f }) bed.At(x, 0, -0.85f).Turned(Timber, 0.02f, (0.08f, 0), (0.08f, 0.4f), (0.06f, 0.44f), (0.10f, 0.5f), (0, 0.58f));
        // And a bell rope of his own.
        var gallows = k.At(1.35f, 0, 0.6f);
        gallows.Box(0.1f, 1.65f, 0.1f, Timber, 0.03f);
        gallows.At(-0.2f, 1.55f, 0).Box(0.55f, 0.09f, 0.1f, Timber, 0.03f);
        gallows.At(-0.38f, 1.22f, 0).Bell(0.34f);
        gallows.Rope(Coral, 0.016f, 0.016f, new(-0.38f, 1.22f, -0.02f), new(-0.4f, 0.95f, -0.04f), new(-0.38f, 0.72f, -0.05f));
        gallows.At(-0.38f, 0.68f, -0.05f).Ball(0.05f, 0.07f, 0.05f, Coral, 7);
        foreach (var (x, z) in new[] { (-1.25f, -1.25f), (1.45f, -0.95f) }) k.At(x, 0, z).Lantern(0.7f);
        k.At(-1.4f, 0, -0.5f).Table(0.2f, 0.22f);
        k.At(-1.4f, 0.25f, -0.5f).Candle(0.14f, 0.035f);
        foreach (float x in new[] { -0.1f, 0.15f }) k.At(x + 0.45f, 0.02f, -1.3f).Ball(0.08f, 0.055f, 0.13f, Purple, 8);
        // A circle of 1.75 lies just outside the ring of mounds at 1.65 and inside the edge of the
        // yard at 1.85.
        for (int i = 0; i < 16; i++) { float a = k.Random(0, 6.28f); k.At(MathF.Cos(a) * 1.75f, 0, MathF.Sin(a) * 1.75f).Flower(k.Pick(White, Lilac, Purple), 0.12f, 0.05f); }
    }

    /// <summary>The lighthouse from its foundation over three storeys to the lamp.</summary>
    private static void Lighthouse(Kit k, int level)
    {
        // Level 1 has no storey, levels 2 to 4 have one to three, and the clamp holds level 5 at
        // three as well.
        int storeys = Math.Clamp(level - 1, 0, 3);
        k.Turned(DarkStone, 0.02f, (1.35f, 0), (1.3f, 0.12f), (0, 0.12f));
        for (int i = 0; i < 16; i++) k.Turn(i / 4f).At(0, 0, -1.28f).Rock(k.Random(0.13f, 0.2f), Stone);
        k.At(0, 0.1f, 0).Turned(Stone, 0.02f, (1.0f, 0), (0.95f, 0.26f), (0.82f, 0.3f), (0, 0.3f));
        k.At(0, 0.1f, 0).Tiles(Kit.Round(1.0f, 0.955f, 0.26f), 2, 0.24f, Stone, 0.04f, true, true);
        // Gives 0.78, 0.69, 0.60 and 0.51. A storey takes its own value below and the next one
        // above, so the walls meet without a step.
        float Radius(int storey) => 0.78f - storey * 0.09f;
        for (int i = 0; i < storeys; i++)
        {
            // The foundation ends at 0.4 and the first storey begins at 0.38, sunk in slightly so
            // that no gap shows.
            var ring = k.At(0, 0.38f + i * 0.78f, 0);
            var (low, high) = (Radius(i), Radius(i + 1));
            var paint = i % 2 == 0 ? 0xFFF6E8 : Coral;
            ring.Turned(paint, 0.01f, (low, 0), (high, 0.78f), (0, 0.78f));
            ring.Tiles(Kit.Round(low + 0.002f, high + 0.002f, 0.78f), 6, 0.24f, paint, 0.02f, true, true, 0.4f);
            ring.At(0, 0.7f, 0).Turned(Gold, 0.006f, (high, 0), (high + 0.05f, 0.01f), (high + 0.05f, 0.06f), (high, 0.07f));
            // Side 0 of the ground floor is left out because the door is there. The mean of both
            // radii is the wall at half height, just where the middle of the window lies: 0.24 +
            // 0.15 = 0.39.
            for (int side = 0; side < 2; side++) if (i > 0 || side == 1) ring.Turn(side).At(0, 0.24f, -(low + high) / 2 + 0.01f).Window(0.2f, 0.3f, null, i > 0, level == 5 ? null : DarkGlass);
        }
        if (storeys > 0) k.At(0, 0.38f, -0.78f).Door(0.36f, 0.56f, Sky);
        for (int i = 0; i < 3; i++) k.At(0, 0.26f - i * 0.09f, -1.0f - i * 0.1f).Box(0.55f, 0.1f, 0.2f, Stone, 0.02f);
        // Upper edge of what has been built: 0.38 without a storey, then 1.16, 1.94 and 2.72.
        // Lamp, scaffolding and crane are placed from it.
        float top = 0.38f + storeys * 0.78f;
        if (level == 5)
        {
            k.At(0, top, 0).Size(1.35f).LampRoom(0.38f, Coral);
            k.At(0.95f, 0.1f, -0.7f).Turn(0.6f).Size(0.9f).Rowboat(Sky);
            k.At(-0.95f, 0.1f, -0.65f).Bush(0.6f, Leaf, White, Pink);
            return;
        }
        // Scaffolding grows with the tower.
        for (int i = 0; i < 8; i++) k.Turn(i / 2f + 0.25f).At(0, 0.3f, -0.95f).Box(0.055f, top + 0.55f, 0.055f, k.Vary(Plank));
        // One ring of poles more than there are storeys: at top 0.38 only y 0.95 passes, at top
        // 2.72 it is 0.95, 1.73, 2.51 and 3.29. The last one passes by only 0.03, so change these
        // numbers with care.
        for (float y = 0.95f; y < top + 0.6f; y += 0.78f)
            for (int i = 0; i < 8; i++) k.Turn(i / 2f).At(0, y, -0.88f).Box(0.76f, 0.045f, 0.045f, k.Vary(Plank));
        // Leaves out the front and the section beside it, so the planks do not hide the wall
        // there.
        for (int i = 0; i < 8; i++) if (i is not 0 and not 7) k.Turn(i / 2f).At(0, top + 0.06f, -0.8f).Box(0.7f, 0.03f, 0.17f, k.Vary(Plank, 0.16f), 0.008f);
        // The ragged beginning of the next course. Chance gives the blocks different heights, and
        // Radius(storeys) keeps them on the wall that ends there.
        for (int i = 0; i < 8; i++) k.Turn(i / 2f + 0.1f).At(0, top, -Radius(storeys) * 0.86f).Box(0.32f, k.Random(0.1f, 0.25f), 0.14f, k.Vary(storeys % 2 == 0 ? Stone : Coral.To(Stone, 0.4f)), 0.03f);
        k.At(-0.95f, 0.1f, -0.75f).Masonry(0.35f, 0.22f, 0.3f, Stone, 0.17f, 1);
        k.At(0.85f, 0.1f, -0.75f).Boards(4, 0.5f, 0.24f);
        k.At(0.25f, top, 0.2f).Turn(1).Crane(0.8f, 0.85f);
    }

    private static void WizardTower(Kit k)
    {
        k.Turned(DarkStone, 0.02f, (0.72f, 0), (0.66f, 0.08f), (0, 0.08f));
        k.At(0, 0.05f, 0).Tower(0.46f, 1.65f, 0xE8DDF2, Purple, null, 1.5f, 2);
        k.At(0, 0.05f, -0.52f).Door(0.28f, 0.5f, Purple, Stone);
        // The sign sets the turrets on opposite corners, the lower one at the front left and the
        // higher one at the back right.
        foreach (var (side, y) in new[] { (-1, 0.7f), (1, 1.05f) }) k.At(side * 0.42f, y, side * 0.42f - 0.1f).Turret(0.19f, 0.7f, 0xE8DDF2, Straw, 0.7f);
        // Five triangles leaning by 72 degrees each go once round, and their broad ends overlap in
        // the middle to make a star.
        for (int i = 0; i < 5; i++) k.At(0, 3.52f, 0).Turn(0.5f).Lean(i * 72).Plate([new(-0.045f, 0), new(0.045f, 0), new(0, 0.17f)], 0.03f, new Paint(0xFFD84A, 0.5f, 1));
        for (int i = 0; i < 5; i++) k.At(-0.62f + i * 0.13f, 0, -0.66f + i % 2 * 0.06f).Turned(i % 2 == 0 ? Red : Purple, 0.01f, (0.02f, 0), (0.02f, 0.08f), (0.065f, 0.08f), (0.045f, 0.125f), (0, 0.14f));
        k.At(0.66f, 0, -0.2f).Bush(0.5f, 0x5FB5A0, Purple, White);
    }

    private static void Aviary(Kit k)
    {
        for (int side = 0; side < 4; side++) k.Turn(side).At(0, 0, -1.36f).Fence(2.72f, 0.24f, Plank);
        // The tree has to come before Places is cleared: what it entered there is dropped, while
        // the perches drawn afterwards keep theirs.
        k.At(-0.55f, 0, 0.55f).RoundTree(1.1f);
        // Nobody would find his robin in the crown.
        k.Places.Clear();
        k.At(-1.0f, 0, -1.0f).Perch(0.75f);
        k.At(-0.55f, 0, -0.3f).Perch(0.95f);
        k.At(1.05f, 0, -0.95f).Perch(0.55f);
        // Post, shelf and hut are a single turned profile; going back in from 0.3 to 0.22 leaves
        // the shelf standing out. Roof and door are placed by these measures.
        k.At(0.62f, 0, 0.60f).Turned(Timber, 0.02f, (0.05f, 0), (0.05f, 0.6f), (0.3f, 0.6f), (0.3f, 0.64f), (0.22f, 0.64f), (0.22f, 0.95f), (0, 0.95f));
        k.At(0.62f, 0.93f, 0.60f).ConeRoof(0.36f, 0.42f, Ochre);
        k.At(0.62f, 0.68f, 0.37f).Door(0.14f, 0.2f, DarkTimber, Cream);
        k.At(0.45f, 0, -0.55f).Turned(Stone, 0.02f, (0.42f, 0), (0.40f, 0.05f), (0.32f, 0.05f), (0.30f, 0.02f));
        // An almost flat disc for the water. It also closes the middle of the basin, whose own
        // profile stops at radius 0.30.
        k.At(0.45f, 0.03f, -0.55f).Turned(Water, 0, (0.32f, 0), (0, 0.001f));
        for (int i = 0; i < 7; i++) k.At(k.Random(-1.2f, -0.1f), 0, k.Random(-1.2f, 0.2f)).Grass();
    }
}
