namespace Common.Serialization;

/// <summary>A decoded table of an INI text; sections and dotted keys are tables within.</summary>
public class IniDictionary : DecodedDictionary
{
    public IniDictionary() { }

    public IniDictionary(bool ignoreCase) : base(ignoreCase) { }
}
