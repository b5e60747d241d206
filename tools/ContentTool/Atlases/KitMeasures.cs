using System.Text.Json;
using Engine;

namespace ContentTool;

/// <summary>Which borders of a window part keep their size, how far outline and shadow stick out of its body, and its room.</summary>
internal sealed record KitMeasures(float Pad, Dictionary<string, KitMeasures.Body> Parts)
{
    public static KitMeasures Read(string file) => JsonSerializer.Deserialize<KitMeasures>(File.ReadAllText(file))!;

    public Part Apply(Part part)
    {
        if (!Parts.TryGetValue(part.Name, out var body))
            return part;
        float pad = Pad / part.PixelSize, x = body.BorderX / part.PixelSize, y = body.BorderY / part.PixelSize;
        return part with
        {
            Room = body.Room ?? part.Room,
            Padding = new Edges(-pad, -pad, -pad, -pad),
            Border = x + y == 0 ? default : new Edges(pad + x, pad + y, pad + x, pad + y),
        };
    }

    internal sealed record Body(float BorderX, float BorderY, string? Room);
}
