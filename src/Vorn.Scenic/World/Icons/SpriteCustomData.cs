namespace Vorn.Scenic;

/// <summary>Reads what an icon was given.</summary>
internal static class SpriteCustomData
{
    /// <exception cref="ArgumentException">There is no such value.</exception>
    public static object? Need(this ViewCustomDataSet data, object reader, string key, string what) =>
        data.Contains(key)
            ? data[key]
            : throw new ArgumentException($"{reader.GetType().FullName}, wrong custom data, no {what}!", nameof(data));
}
