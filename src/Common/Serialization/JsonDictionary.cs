namespace Common.Serialization;

/// <summary>A decoded JSON object that remembers its own text.</summary>
public class JsonDictionary : DecodedDictionary
{
    private string source = string.Empty;
    private Range place;

    /// <summary>The text from brace to brace, exactly as it was read.</summary>
    public string Json => source[place];

    public override string ToString() => Json;

    // Cut out on demand: nested objects would otherwise copy the same text once per level.
    internal void SetSource(string json, Range range)
    {
        source = json;
        place = range;
    }
}
