using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Common.Utility;

namespace Vorn.Scenic;

/// <summary>
/// The traditional password of the ZIP format, which the archives of .NET neither write nor read. It keeps out the curious only.
/// </summary>
internal static class ZipPassword
{
    private const int SaltLength = 12, LocalLength = 30, CentralLength = 46, EndLength = 22;
    private const ushort Encrypted = 1, HasDescriptor = 8;

    /// <summary>Without a password the archive stays as it is.</summary>
    public static byte[] Lock(byte[] archive, string password) => Rewrite(archive, password, locks: true);

    /// <summary>A wrong password shows when an entry is read: its check sum differs.</summary>
    public static byte[] Unlock(byte[] archive, string password) => Rewrite(archive, password, locks: false);

    private static byte[] Rewrite(byte[] archive, string password, bool locks)
    {
        if (password.Length == 0)
            return archive;

        int endAt = archive.AsSpan().LastIndexOf("PK\u0005\u0006"u8);
        if (endAt < 0 || endAt + EndLength > archive.Length)
            throw new InvalidDataException("The archive has no directory.");

        byte[] end = archive[endAt..], directory = archive[Long(end, 16)..endAt];
        using var result = new MemoryStream();
        var record = directory.AsSpan();
        for (int left = Short(end, 10); left > 0; left--)
        {
            RewriteEntry(archive, record, result, password, locks);
            record = record[(CentralLength + Short(record, 28) + Short(record, 30) + Short(record, 32))..];
        }

        BinaryPrimitives.WriteInt32LittleEndian(end.AsSpan(16), (int)result.Length);
        result.Write(directory);
        result.Write(end);
        return result.ToArray();
    }

    /// <param name="record">The entry's record in the directory; it is brought up to date.</param>
    private static void RewriteEntry(byte[] archive, Span<byte> record, MemoryStream result, string password, bool locks)
    {
        var entry = archive.AsSpan(Long(record, 42));
        byte[] header = [.. entry[..(LocalLength + Short(entry, 26) + Short(entry, 28))]];
        byte[] data = [.. entry.Slice(header.Length, Long(record, 20))];
        int flags = Short(record, 8);
        bool isLocked = (flags & Encrypted) != 0;
        // The last byte of the salt is the highest one of the check sum.
        if (locks && !isLocked)
            data = Cipher([.. RandomNumberGenerator.GetBytes(SaltLength - 1), record[19], .. data], password, locks);
        else if (!locks && isLocked)
            data = Cipher(data, password, locks)[SaltLength..];

        BinaryPrimitives.WriteUInt16LittleEndian(record[8..], (ushort)((flags & ~(Encrypted | HasDescriptor)) | (locks ? Encrypted : 0)));
        BinaryPrimitives.WriteInt32LittleEndian(record[20..], data.Length);
        BinaryPrimitives.WriteInt32LittleEndian(record[42..], (int)result.Length);
        // Flags, method, time, check sum and both lengths stand in the entry's own header too.
        record[8..28].CopyTo(header.AsSpan(6));
        result.Write(header);
        result.Write(data);
    }

    private static byte[] Cipher(byte[] data, string password, bool locks)
    {
        uint first = 0x12345678, second = 0x23456789, third = 0x34567890;
        foreach (byte letter in Encoding.UTF8.GetBytes(password))
            Stir(letter);
        for (int i = 0; i < data.Length; i++)
        {
            uint seed = (third | 2) & 0xFFFF;
            byte changed = (byte)(data[i] ^ ((seed * (seed ^ 1)) >> 8));
            Stir(locks ? data[i] : changed);
            data[i] = changed;
        }

        return data;

        void Stir(byte plain)
        {
            first = HashHelper.StepCrc32(first, plain);
            second = ((second + (first & 0xFF)) * 134775813) + 1;
            third = HashHelper.StepCrc32(third, (byte)(second >> 24));
        }
    }

    private static int Short(ReadOnlySpan<byte> record, int at) => BinaryPrimitives.ReadUInt16LittleEndian(record[at..]);

    private static int Long(ReadOnlySpan<byte> record, int at) => BinaryPrimitives.ReadInt32LittleEndian(record[at..]);
}
