namespace Common.Serialization.Core;

/// <summary>How a member takes a decoded value; the first that fits its type counts.</summary>
internal enum MemberKind
{
    Int,
    Long,
    Text,
    Bool,
    Collection,
    ByteArray,
    Array,
    Guid,
    TextDictionary,
    Dictionary,
    Enumeration,
    DateTime,
    Class,
    Value,
    Other,
}
