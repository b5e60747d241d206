using System.Numerics;

namespace Tormelin;

/// <summary>
/// The mist over sleeping land, in three layers: a closed floor, banks that rise from it between the trees, and a round rim
/// where it ends. What stands in it has a haze.
/// </summary>
internal sealed class Mist(Headland headland, Unveiling unveiling)
{
    // At the foot of a picture: trees sink in to their crowns, things worth a look only to their knees.
    private const float TreeHaze = 3.4f, ThingHaze = 1, Gone = 1;

    private static readonly Color32 Cool = new(232, 240, 255), Floor = new(236, 242, 255);
    private static readonly Color32 Shadow = new(26, 36, 82, 95), Hollow = new(110, 150, 214, 70);

    // Things too low to look out of the mist.
    private static readonly string[] Drowned = ["rock", "bramble", "shroom"];

    /// <summary>The floor over some of the land.</summary>
    public static SceneObject LayFloor(SceneObject parent, Func<int, int, bool> isCovered)
    {
        var mesh = GroundMesh.Cover(Coast.Bounds, Has, (x, z) => Has(x, z) && Has(x + 1, z) && Has(x, z - 1) && Has(x + 1, z - 1) ? 1 : 0);
        var layer = new SceneObject("mist", parent);
        var floor = GroundMesh.Lay("mist", layer, GroundQueue.Mist, mesh);
        (floor.Scale, floor.Color) = (new Vector2(0.62f), Floor);
        return layer;

        bool Has(int x, int z) => Coast.IsLand(x, z) && isCovered(x, z);
    }

    /// <summary>Makes a picture look as the tile on which it stands demands: the deeper in the mist, the paler.</summary>
    /// <param name="slowly">The mist has just moved over, and the picture comes out of it.</param>
    public void Veil(SpriteRenderer part, int x, int z, bool slowly = false)
    {
        int depth = headland.GetDepth(x, z);
        var (from, to) = depth > 0 ? (Color32.White, Cool) : (Cool, Color32.White);
        if (part.Color == from)
            part.Color = to;
        float deep = (float)depth / Headland.Deepest;
        Vector2 haze = depth == 0 ? default
            : Array.Exists(Drowned, name => part.Sprite.StartsWith(name, StringComparison.Ordinal)) ? new(Gone)
            : new(0.1f * deep * deep * deep, part.Sprite.StartsWith("tree", StringComparison.Ordinal) ? TreeHaze : ThingHaze);
        if (slowly && haze != part.Haze)
            unveiling.Add(part, haze);
        else
            part.Haze = haze;
    }

    /// <summary>The banks that belong on a sleeping tile.</summary>
    /// <param name="isLow">Something behind it is to be seen.</param>
    public void Heap(int x, int z, bool isLow, Random random, SceneObject parent)
    {
        int depth = headland.GetDepth(x, z);
        var place = Playfield.Middle(x, z) + new Vector3(random.NextSingle() - 0.5f, (random.NextSingle() - 0.5f) / 3, 0) * 0.6f;
        float size = random.NextSingle();
        float thickness = GetThickness(x, z);
        if (depth == 1 || Coast.IsBrink(x, z))
        {
            float swell = Coast.Ease((Noise.At(x * 0.37f, z * 0.37f) - 0.25f) * 2.4f);
            var rim = Add($"mist-rim-{random.Next(1, 3)}", 0.7f + (0.55f * swell) + (0.15f * size), 0.08f);
            Plants.AddSpot(new Vector3(0.1f, -0.15f, 0), rim.Object, 3.1f, GroundQueue.Shadow, Shadow);
        }
        else if (random.NextSingle() < (depth == 2 ? 0.2f : 0.025f + (0.13f * thickness)))
        {
            Add($"mist-{random.Next(1, 4)}", isLow || depth < 4 ? 0.8f + (0.25f * size) : 1 + (size * (0.3f + thickness)), 0.35f);
        }
        else if (depth > 2 && Coast.IsPlayfield(x, z) && x % 2 == 0 && z % 2 == 0 && thickness < 0.45f)
        {
            Plants.AddSpot(place, parent, 7, GroundQueue.Mist + 1, Hollow.Faded(1 - (2 * thickness)));
        }

        SpriteRenderer Add(string picture, float scale, float drift)
        {
            var bank = Plants.Add(picture, place, parent, scale);
            bank.Drift = drift;
            return bank;
        }
    }

    /// <summary>0 to 1. Where it is thin, woods look out of it.</summary>
    public static float GetThickness(int x, int z) => Coast.Ease((Noise.At(x * 0.13f, z * 0.13f) - 0.32f) * 3.6f);
}
