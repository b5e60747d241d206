using Common.Serialization;

namespace Vorn.Scenic;

/// <summary>What is known of a save without opening its world. Its members are written in this order.</summary>
public sealed class ProgressMeta
{
    /// <summary>Every written save takes the next number.</summary>
    [Property("id")] public long Id { get; set; }

    /// <summary>Digest of the full archive, to which changed and removed items may have been added since.</summary>
    [Property("hash")] public string? ContentHash { get; set; }

    [Property("hc")] public string? ChangedHash { get; set; }

    [Property("hr")] public string? RemovedHash { get; set; }

    [Property("t")] public int InternalType { get; set; }

    /// <summary>How far the player has come; of two saves the larger one is the better one.</summary>
    [Property("v")] public long Value { get; set; }

    /// <summary>When it was written, UTC.</summary>
    [Property("k")] public long Ticks { get; set; }

    /// <summary>The version of the game that wrote it.</summary>
    [Property("c")] public int VersionCode { get; set; }

    /// <summary>The account id. It travels among the settings of the save.</summary>
    public string? PrivateOwner { get; set; }

    /// <summary>The contact id, which players tell each other.</summary>
    public string? PublicOwner { get; set; }

    /// <summary>Which visits are in the castle. It travels among the settings too, where earlier versions pass it over.</summary>
    public ProgressHistory History { get; set; } = new();

    public ProgressSerializationType SerializationType
    {
        get => (ProgressSerializationType)InternalType;
        set => InternalType = (int)value;
    }

    public override string ToString() =>
        $"hash={ContentHash}, id={Id}, t={SerializationType}, v={Value}, t={Ticks}";
}
