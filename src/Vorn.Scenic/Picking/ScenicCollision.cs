namespace Vorn.Scenic;

/// <summary>Tells what lies under the pointer, the nearest first.</summary>
public static class ScenicCollision
{
    private static readonly List<IScenicCollider> colliders = [];

    public static void RegisterCollider(IScenicCollider collider) => colliders.Add(collider);

    public static void UnregisterCollider(IScenicCollider collider) => colliders.Remove(collider);

    public static ScenicRaycastHit[] RaycastAll(Ray ray, int layerMask)
    {
        var hits = new List<ScenicRaycastHit>();
        RaycastAll(ray, layerMask, hits);
        return [.. hits];
    }

    /// <param name="hits">Is emptied and filled.</param>
    public static void RaycastAll(Ray ray, int layerMask, List<ScenicRaycastHit> hits)
    {
        hits.Clear();
        foreach (var collider in colliders)
        {
            ScenicRaycastHit hit = default;
            if (!collider.Raycast(ray, ref hit, layerMask))
                continue;
            int place = hits.Count;
            while (place > 0 && hits[place - 1].Distance > hit.Distance)
                place--;
            hits.Insert(place, hit);
        }
    }

    public static bool Raycast(Ray ray, out ScenicRaycastHit hit, int layerMask)
    {
        var hits = RaycastAll(ray, layerMask);
        hit = hits.FirstOrDefault();
        return hits.Length > 0;
    }
}
