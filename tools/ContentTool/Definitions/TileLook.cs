namespace ContentTool;

/// <summary>A picture of something on the playfield, and the tiles along x and z that it covers.</summary>
internal sealed record TileLook(string Name, long Width, long Depth)
{
    /// <summary>A part without a tag: seen while the thing produces.</summary>
    public bool Produces { get; init; }

    /// <summary>It can break down and then has rubble before it.</summary>
    public bool Breaks { get; init; }

    /// <summary>False for what also stands under the mist, where no bird should go.</summary>
    public bool HasPerches { get; init; }

    /// <summary>A bubble often stands over the middle of its roof, and would hide a bird there.</summary>
    public bool HasBubbles { get; init; }

    /// <summary>The blueprint in "Sprites" of what lives there.</summary>
    public string? Creature { get; init; }

    /// <summary>The parts that are never hidden, such as a mill's sails.</summary>
    public IReadOnlyList<string> LastingParts { get; init; } = [];
}
