namespace Common.Utility;

/// <summary>A text for a member of an enumeration.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StringValueAttribute(string value) : Attribute
{
    public string Value => value;
}
