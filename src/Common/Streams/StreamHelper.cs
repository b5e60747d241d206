using System.Text;

namespace Common.Utility;

public static class StreamHelper
{
    private const int BlockSize = 8192;

    /// <summary>Reads the rest as text and closes the stream.</summary>
    public static string ReadString(Stream stream)
    {
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }

    /// <summary>Writes UTF-8 without a mark and closes the stream.</summary>
    public static void WriteString(Stream stream, string s)
    {
        using var writer = new StreamWriter(stream);
        writer.Write(s);
    }

    /// <summary>Writes the whole input, from its start, as Base64 to the output's place.</summary>
    public static void ToBase64(Stream input, Stream output)
    {
        input.Position = 0;
        output.Write(Encoding.ASCII.GetBytes(Convert.ToBase64String(ToByteArray(input))));
    }

    /// <summary>Copies the rest of the source.</summary>
    /// <param name="truncate">The copy becomes all that the target holds, if it can seek.</param>
    public static void CopyTo(Stream src, Stream dest, bool truncate)
    {
        bool replaces = truncate && dest.CanSeek;
        if (replaces)
            dest.Position = 0;
        src.CopyTo(dest, BlockSize);
        if (replaces)
            dest.SetLength(dest.Position);
    }

    /// <summary>Copies the rest of the source, whose place doesn't move.</summary>
    /// <inheritdoc cref="CopyTo(Stream, Stream, bool)"/>
    public static void CopyTo(MemoryStream src, Stream dest, bool truncate)
    {
        long start = src.Position;
        CopyTo((Stream)src, dest, truncate);
        src.Position = start;
    }

    /// <summary>
    /// Copies the rest of the source behind the target's place, which doesn't move, and cuts off what follows. If the
    /// source can't seek, this is an ordinary copy.
    /// </summary>
    public static void CopyTo(Stream src, MemoryStream dest, bool truncate)
    {
        if (!src.CanSeek)
        {
            CopyTo(src, (Stream)dest, truncate);
            return;
        }

        int start = (int)dest.Position;
        int length = (int)(src.Length - src.Position);
        dest.SetLength(start + length);
        src.ReadExactly(dest.GetBuffer(), start, length);
    }

    /// <summary>All bytes of a memory stream, wherever it stands; of any other the rest.</summary>
    public static byte[] ToByteArray(Stream input)
    {
        if (input is MemoryStream memory)
            return memory.ToArray();

        using var copy = new MemoryStream();
        input.CopyTo(copy);
        return copy.ToArray();
    }
}
