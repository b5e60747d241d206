namespace Common.Serialization.Core;

/// <summary>A member as the object mapping sees it.</summary>
internal readonly record struct PropertyInfoStruct(
    string Name, Type PropertyType, MemberKind Kind, GenericGetter? Getter, GenericSetter? Setter, Required Required)
{
    public static PropertyInfoStruct Of(SerializedMember member) => new(
        member.Name,
        member.Type,
        KindOf(Nullable.GetUnderlyingType(member.Type) ?? member.Type),
        member.Getter,
        member.Setter,
        member.Mark?.Required ?? Required.Default);

    private static MemberKind KindOf(Type type)
    {
        if (type == typeof(int))
            return MemberKind.Int;
        if (type == typeof(long))
            return MemberKind.Long;
        if (type == typeof(string))
            return MemberKind.Text;
        if (type == typeof(bool))
            return MemberKind.Bool;
        if (type == typeof(byte[]))
            return MemberKind.ByteArray;
        if (type.IsArray)
            return MemberKind.Array;
        if (type == typeof(Guid))
            return MemberKind.Guid;
        if (IsDictionary(type))
            return DictionaryAccess.Of(type)?.KeyType == typeof(string) ? MemberKind.TextDictionary : MemberKind.Dictionary;
        if (type.IsGenericType && !type.IsValueType)
            return MemberKind.Collection;
        if (type.IsEnum)
            return MemberKind.Enumeration;
        if (type == typeof(DateTime))
            return MemberKind.DateTime;
        if (type.IsValueType)
            return MemberKind.Value;
        return type.IsClass && type != typeof(object) ? MemberKind.Class : MemberKind.Other;
    }

    private static bool IsDictionary(Type type) =>
        type.Name.Contains("Dictionary", StringComparison.Ordinal) || DictionaryAccess.Of(type) is not null;
}
