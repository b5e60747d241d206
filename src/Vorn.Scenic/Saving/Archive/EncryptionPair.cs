namespace Vorn.Scenic;

/// <summary>Key and initialisation vector, of 16 bytes each. Never log them.</summary>
public sealed class EncryptionPair(byte[] key, byte[] iv)
{
    private const int Length = 16;

    internal byte[] Key { get; } = Checked(key, nameof(key));

    internal byte[] Iv { get; } = Checked(iv, nameof(iv));

    private static byte[] Checked(byte[] bytes, string name) =>
        bytes.Length == Length ? bytes : throw new ArgumentException($"Requires {Length} bytes, not {bytes.Length}.", name);
}
