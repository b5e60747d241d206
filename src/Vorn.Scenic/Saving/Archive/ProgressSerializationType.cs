namespace Vorn.Scenic;

/// <summary>How the items of a save are written.</summary>
public enum ProgressSerializationType
{
    Json = 0,
    ProtoBuf = 1,
}
