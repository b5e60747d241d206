using System.Text.Json;

namespace Tormelin.Service;

/// <summary>A JSON object from a client. Whatever is not as the reader expects refuses the request.</summary>
internal readonly struct Fields
{
    private readonly JsonElement json;

    private Fields(JsonElement json) => this.json = json.ValueKind == JsonValueKind.Object ? json : throw new RefusalException();

    public static Fields Parse(string text) => new(Read(() => JsonElement.Parse(text)));

    public string Text(string name, int longest = 256) => TextOrNull(name, longest) ?? throw new RefusalException();

    public string? TextOrNull(string name, int longest = 256)
    {
        string? text = Member(name) is { } member ? Read(member.GetString) : null;
        return text?.Length > longest ? throw new RefusalException() : text;
    }

    public int Count(string name) => Member(name) is { } member && Read(member.GetInt32) is >= 0 and int count
        ? count
        : throw new RefusalException();

    public Fields[] List(string name) =>
        Member(name) is { } member ? [.. Read(member.EnumerateArray).Select(entry => new Fields(entry))] : [];

    public override string ToString() => json.GetRawText();

    private static T Read<T>(Func<T> read)
    {
        try
        {
            return read();
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException or FormatException or ArgumentException)
        {
            throw new RefusalException();
        }
    }

    private JsonElement? Member(string name)
    {
        var members = json;
        var found = Read(() => members.TryGetProperty(name, out var member) ? member : default);
        return found.ValueKind is JsonValueKind.Undefined or JsonValueKind.Null ? null : found;
    }
}
