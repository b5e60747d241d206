using System.Text.Json;
using Vorn.Model;

namespace ContentTool;

/// <summary>One thing that a new world is given.</summary>
internal sealed class StartEntry(Content content, JsonElement entry)
{
    public RootDefinition? Definition => content.Find<RootDefinition>(entry.GetProperty("td").GetUInt32());

    /// <summary>The store it is put into; 0 for none.</summary>
    public uint Store => entry.GetProperty("ti").GetUInt32();

    public TileArea? Footprint => Definition is TileObjectDefinition it && Value(Property.TileObjectPositionTileX) is { } x
        && Value(Property.TileObjectPositionTileZ) is { } z
        ? it.GetFootprint(x, z) : null;

    private int? Value(Property property) => entry.TryGetProperty($"P{(int)property}", out var value) ? value.GetInt32() : null;
}
