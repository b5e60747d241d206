namespace Common.Serialization;

public enum SerializeMode
{
    Default = 0,

    /// <summary>Written even when null or equal to the default.</summary>
    Always = 1,
}
