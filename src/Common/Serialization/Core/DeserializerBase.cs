using System.Globalization;
using Common.Collection;
using Common.Utility;

namespace Common.Serialization.Core;

/// <summary>The conversion of single decoded values, common to both mappers.</summary>
public abstract class DeserializerBase(
    DeserializerBase.Options deserializeOptions, SafeDictionary<Type, Deserialize>? customDeserializer)
{
    protected Options DeserializeOptions => deserializeOptions;

    protected SafeDictionary<Type, Deserialize>? CustomDeserializer => customDeserializer;

    public abstract object? ConvertToObject(object? decoded, Type? targetType);

    public abstract object ExtendObject(object input, DecodedDictionary dictionary);

    /// <summary>Integers of 32 and 64 bits take the bits of the decoded one, whatever its sign.</summary>
    protected object? ChangeType(object? value, Type conversionType)
    {
        if (Nullable.GetUnderlyingType(conversionType) is { } inner)
            return value is null ? null : ChangeType(value, inner);

        if (value is not string)
        {
            if (conversionType == typeof(int))
                return unchecked((int)(long)value!);
            if (conversionType == typeof(uint))
                return unchecked((uint)(long)value!);
            if (conversionType == typeof(long))
                return (long)value!;
            if (conversionType == typeof(ulong))
                return unchecked((ulong)(long)value!);
        }

        if (conversionType == typeof(string))
            return value;
        if (conversionType == typeof(Guid))
            return CreateGuid((string)value!);
        if (conversionType.IsEnum)
            return CreateEnum(conversionType, value!);
        if (value is string text)
        {
            if (FindCustom(conversionType) is { } deserializer)
                return deserializer(text);
            if (conversionType == typeof(byte[]))
                return Convert.FromBase64String(text);
            if (conversionType == typeof(DateTime) && text.Length >= "yyyy-MM-dd HH:mm:ss".Length)
                return CreateDateTime(text);
        }

        return conversionType.IsInstanceOfType(value)
            ? value
            : Convert.ChangeType(value, conversionType, CultureInfo.InvariantCulture);
    }

    protected Deserialize? FindCustom(Type type) =>
        customDeserializer is { Count: > 0 } && customDeserializer.TryGetValue(type, out var deserializer)
            ? deserializer
            : null;

    protected static Guid CreateGuid(string text) =>
        text.Length < 31 ? new Guid(Convert.FromBase64String(text)) : Guid.Parse(text);

    protected static object CreateEnum(Type type, object value) =>
        value is string text ? Enum.Parse(type, text, ignoreCase: true) : Enum.ToObject(type, value);

    protected DateTime CreateDateTime(string text)
    {
        var date = new DateTime(
            Part(0, 4), Part(5, 2), Part(8, 2), Part(11, 2), Part(14, 2), Part(17, 2), DateTimeKind.Unspecified);

        // The first and the last date mean "never"; no time zone may move them.
        if (date == DateTime.MinValue)
            return date;
        if (date.Ticks == DateTime.MaxValue.Ticks / TimeSpan.TicksPerSecond * TimeSpan.TicksPerSecond)
            return DateTime.MaxValue;

        return deserializeOptions.UseUTCDateTime || text.EndsWith('Z')
            ? DateTime.SpecifyKind(date, DateTimeKind.Utc).ToLocalTime()
            : date;

        int Part(int start, int length) => (int)DecodedText.CreateLong(text.AsSpan(start, length));
    }

    protected static object CreateInstance(Type type, params object[] arguments) =>
        ReflectionHelper.CreateDefaultInstance(type, null, arguments);

    public sealed class Options
    {
        public bool UseUTCDateTime { get; init; } = true;

        public bool IgnorePropertiesWithoutAttribute { get; init; } = true;

        public bool IgnoreCase { get; init; }
    }
}
