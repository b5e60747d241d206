using System.Numerics;

namespace Tormelin;

/// <summary>
/// The mist over sleeping land, in three layers: a closed floor, banks that rise from it between the trees, and a round rim
/// where it ends. What stands in it has a haze.
/// </summary>
internal sealed class Mist(Headland headland)
{
    // At the foot of a picture: trees sink in to their crowns, things worth a look only to their knees.
    private const float TreeHaze = 2.9f, ThingHaze = 1.7f;

    private static readonly Color32 Cool = new(226, 234, 255), Hollow = new(208, 214, 246);

    /// <summary>The floor over some of the land.</summary>
    public static MeshRenderer LayFloor(SceneObject parent, Func<int, int, bool> isCovered)
    {
        var mesh = GroundMesh.Cover(Coast.Bounds, Has, (x, z) => Has(x, z) && Has(x + 1, z) && Has(x, z - 1) && Has(x + 1, z - 1) ? 1 : 0);
        var floor = GroundMesh.Lay("mist", parent, GroundQueue.Mist, mesh);
        (floor.Material.Scale, floor.Material.Color) = (Vector2.One, new Color32(244, 246, 255));
        return floor;

        bool Has(int x, int z) => Coast.IsLand(x, z) && isCovered(x, z);
    }

    /// <summary>Makes a picture look as the tile on which it stands demands: the deeper in the mist, the paler.</summary>
    public void Veil(SpriteRenderer part, int x, int z)
    {
        int depth = headland.GetDepth(x, z);
        var (from, to) = depth > 0 ? (Color32.White, Cool) : (Cool, Color32.White);
        if (part.Color == from)
            part.Color = to;
        float far = 0.03f + (0.3f * depth / Headland.Deepest);
        part.Haze = depth == 0 ? default : new(far, part.Sway > 0 ? TreeHaze : ThingHaze);
    }

    /// <summary>The banks that belong on a sleeping tile.</summary>
    /// <param name="isLow">Something behind it is to be seen.</param>
    public void Heap(int x, int z, bool isLow, Random random, SceneObject parent)
    {
        int depth = headland.GetDepth(x, z);
        var place = Playfield.Middle(x, z) + new Vector3(random.NextSingle() - 0.5f, (random.NextSingle() - 0.5f) / 3, 0) * 0.6f;
        float size = random.NextSingle();
        if (depth == 1 || Coast.IsBrink(x, z))
        {
            var rim = Add($"mist-rim-{random.Next(1, 3)}", 0.8f + (0.45f * size), 0.07f);
            var shadow = Plants.Add("soft-shadow", new Vector3(0.1f, -0.22f, 0), rim.Object, 2.7f);
            (shadow.Queue, shadow.Alpha) = (GroundQueue.Shadow, depth == 1 ? 0.5f : 0.25f);
        }
        else if (random.NextSingle() < (depth == 2 ? 0.4f : 0.05f + (0.3f * GetThickness(x, z))))
        {
            var bank = Add($"mist-{random.Next(1, 4)}", isLow || depth < 4 ? 0.65f + (0.25f * size) : 0.85f + (0.75f * size), 0.3f);
            bank.Color = Color32.Lerp(Hollow, Color32.White, Math.Min(1, 0.6f + GetThickness(x, z)));
        }

        SpriteRenderer Add(string picture, float scale, float drift)
        {
            var bank = Plants.Add(picture, place, parent, scale);
            bank.Drift = drift;
            return bank;
        }
    }

    /// <summary>0 to 1. Where it is thin, woods look out of it.</summary>
    public static float GetThickness(int x, int z) => Coast.Ease((Noise.At(x * 0.15f, z * 0.15f) - 0.25f) * 3.2f);
}
