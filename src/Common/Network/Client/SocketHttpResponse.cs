using System.Buffers.Binary;
using System.Globalization;
using System.IO.Compression;
using System.Net;
using System.Text;

namespace Common.Network.Http.Client;

/// <summary>An HTTP/1.1 answer, read whole from its connection.</summary>
public sealed class SocketHttpResponse : BufferedHttpResponse
{
    private const int MaxHeadLength = 256 << 10;

    private SocketHttpResponse(int statusCode, string statusMessage, HttpHeaders headers, byte[] body)
        : base((HttpStatusCode)statusCode, statusMessage, headers, body) { }

    /// <param name="method">Of the request.</param>
    public static SocketHttpResponse ParseStream(Stream stream, HttpMethod method)
    {
        var input = new BufferedStream(stream);
        int budget = MaxHeadLength;
        while (true)
        {
            if (ReadLine(input, ref budget).Split(' ', 3) is not [_, string number, string message]
                || !int.TryParse(number, CultureInfo.InvariantCulture, out int status))
            {
                return new SocketHttpResponse(400, "Bad Request", [], []);
            }

            HttpHeaders headers = [];
            while (ReadLine(input, ref budget).Split(':', 2, StringSplitOptions.TrimEntries) is [string name, string value])
                headers.Add(name, value);
            if (status is >= 100 and < 200 and not 101)
                continue; // an interim answer; the real one follows

            bool hasBody = status is not (101 or 204 or 304) && method != HttpMethod.HEAD;
            return new SocketHttpResponse(status, message, headers, hasBody ? ReadBody(input, headers) : []);
        }
    }

    private static string ReadLine(Stream input, ref int budget)
    {
        List<byte> line = [];
        for (int next; (next = input.ReadByte()) != '\n'; line.Add((byte)next))
        {
            if (next < 0)
                throw new InvalidOperationException("Unterminated Stream Encountered.");
            if (--budget < 0)
                throw TooLong();
        }

        return Encoding.ASCII.GetString([.. line]).Trim();
    }

    private static byte[] ReadBody(Stream input, HttpHeaders headers)
    {
        using var body = new MemoryStream();
        bool isWhole = true;
        if (headers["transfer-encoding"] == "chunked")
            ReadChunks(input, body);
        else if (headers.ContentLength is >= 0 and long length)
            ReadExactly(input, body, length, "Response length does not match content length.");
        else
            isWhole = ReadToEnd(input, body) == 0;

        bool isPacked = headers["content-encoding"]?.Contains("gzip", StringComparison.Ordinal) == true;
        return isPacked ? Unpack(body.ToArray(), isWhole) : body.ToArray();
    }

    private static void ReadChunks(Stream input, MemoryStream body)
    {
        while (true)
        {
            int budget = MaxHeadLength;
            uint length = uint.Parse(ReadLine(input, ref budget), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
            if (length == 0)
                return;
            ReadExactly(input, body, length, "Unterminated Stream Encountered.");
            input.ReadByte();
            input.ReadByte();
        }
    }

    /// <param name="isWhole">Whether a length has shown that nothing is missing.</param>
    private static byte[] Unpack(byte[] packed, bool isWhole)
    {
        using var gzip = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);
        using var body = new MemoryStream();
        long length = ReadToEnd(gzip, body);
        // The platform takes a cut stream for a shorter one; a whole one ends with its unpacked length.
        if (!isWhole && (packed.Length < 4 || BinaryPrimitives.ReadUInt32LittleEndian(packed.AsSpan(^4)) != length))
            throw new InvalidOperationException("Unterminated Stream Encountered.");
        return body.ToArray();
    }

    private static void ReadExactly(Stream input, MemoryStream body, long count, string ifShort)
    {
        if (count > MaxBodyLength - body.Length)
            throw TooLong();
        if (Copy(input, body, count) < count)
            throw new InvalidOperationException(ifShort);
    }

    private static long ReadToEnd(Stream input, MemoryStream body) =>
        Copy(input, body, MaxBodyLength) == MaxBodyLength && input.ReadByte() >= 0 ? throw TooLong() : body.Length;

    private static long Copy(Stream input, MemoryStream body, long most)
    {
        Span<byte> block = stackalloc byte[8192];
        long left = most;
        for (int read; left > 0 && (read = input.Read(block[..(int)long.Min(left, block.Length)])) > 0; left -= read)
            body.Write(block[..read]);
        return most - left;
    }

    private static InvalidOperationException TooLong() => new("Response is too long.");
}
