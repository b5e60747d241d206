using System.Security.Cryptography;
using System.Text;

namespace Common.Utility;

#pragma warning disable CA5350, CA5351 // saves and servers are compared by these; nothing secret hangs on them
/// <summary>Digests that other programs and older saves expect. They find damage; they protect nothing.</summary>
public static class HashHelper
{
    private static readonly uint[] CrcTable = [.. Enumerable.Range(0, 256).Select(CrcEntry)];

    /// <returns>Lower-case hexadecimal digits, as all digests here.</returns>
    public static string GetMd5Hash(byte[] bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));

    public static string GetMd5Hash(string input) => GetMd5Hash(Encoding.UTF8.GetBytes(input));

    /// <summary>Takes the whole stream and leaves its place as it was.</summary>
    public static string GetMd5Hash(Stream stream) => HashWhole(stream, MD5.HashData);

    public static string GetSha1Hash(byte[] bytes) => Convert.ToHexStringLower(SHA1.HashData(bytes));

    public static string GetSha1Hash(string input) => GetSha1Hash(Encoding.UTF8.GetBytes(input));

    /// <inheritdoc cref="GetMd5Hash(Stream)"/>
    public static string GetSha1Hash(Stream stream) => HashWhole(stream, SHA1.HashData);

    public static byte[] GetHmacSha1Hash(byte[] bytes, string secretKey) =>
        HMACSHA1.HashData(Encoding.ASCII.GetBytes(secretKey), bytes);

    /// <summary>For digests made piece by piece; the caller disposes it.</summary>
    public static HMACSHA1 GetHmacSha1HashInstance(string secretKey) => new(Encoding.ASCII.GetBytes(secretKey));

    /// <summary>The check sum of IEEE 802.3.</summary>
    public static uint GetCrc32Hash(string input) => GetCrc32Hash(Encoding.UTF8.GetBytes(input));

    /// <inheritdoc cref="GetCrc32Hash(string)"/>
    public static uint GetCrc32Hash(ReadOnlySpan<byte> bytes)
    {
        uint register = uint.MaxValue;
        foreach (byte value in bytes)
            register = StepCrc32(register, value);
        return ~register;
    }

    /// <summary>The register of that check sum after one more byte.</summary>
    public static uint StepCrc32(uint register, byte value) => CrcTable[(register ^ value) & 0xFF] ^ (register >> 8);

    /// <summary>Ignores the case of the digits. An empty digest equals nothing.</summary>
    public static bool VerifyHash(string? hash1, string? hash2) =>
        !string.IsNullOrEmpty(hash1) && hash1.Equals(hash2, StringComparison.OrdinalIgnoreCase);

    private static string HashWhole(Stream stream, Func<Stream, byte[]> hash)
    {
        long place = stream.Position;
        stream.Position = 0;
        string digest = Convert.ToHexStringLower(hash(stream));
        stream.Position = place;
        return digest;
    }

    private static uint CrcEntry(int index)
    {
        uint entry = (uint)index;
        for (int bit = 0; bit < 8; bit++)
            entry = (entry & 1) == 0 ? entry >> 1 : (entry >> 1) ^ 0xEDB88320;
        return entry;
    }
}
