namespace Common.Serialization;

internal sealed class EncryptedJsonData
{
    [Property("data")] public string? EncryptedJson { get; set; }
}
