using System.Collections;

namespace Common.Logging;

/// <summary>A long message in pieces, for outputs that take only so much at once.</summary>
public sealed class LogChunks(string message, int maxLength) : IEnumerable<string>
{
    public IEnumerator<string> GetEnumerator()
    {
        int start = 0;
        for (; message.Length - start > maxLength; start += maxLength)
            yield return message.Substring(start, maxLength);
        yield return message[start..];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
