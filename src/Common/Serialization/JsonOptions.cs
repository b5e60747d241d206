namespace Common.Serialization;

public class JsonOptions
{
    /// <summary>Members without <see cref="PropertyAttribute"/> are written and read too.</summary>
    public bool IncludePropertiesWithoutAttribute { get; set; }

    public bool IncludeDefaultValuesOnSerialize { get; set; }

    public bool IncludeNullValuesOnSerialize { get; set; }

    public bool SkipReadOnlyPropertiesOnSerialize { get; set; }

    /// <summary>Dates are written as they are, without the "Z" of UTC.</summary>
    public bool DoNotUseUTCDateTime { get; set; }

    public bool DoNotUseEscapedUnicodeOnSerialize { get; set; }

    /// <summary>Names are read in lower case, so only members with a name in lower case are found.</summary>
    public bool IgnoreCaseOnDeserialize { get; set; }
}
