using System.Globalization;
using System.Runtime.CompilerServices;

namespace Common.Utility;

public static class ObjectHelper
{
    /// <summary>Exactly of this type.</summary>
    public static bool Is<T>(object? obj) => obj?.GetType() == typeof(T);

    /// <summary>Of this type or of one that it derives from: every T is what the object is.</summary>
    public static bool IsA<T>(object? obj) => obj is not null && typeof(T).IsAssignableTo(obj.GetType());

    /// <summary>Of this class or one derived from it; interfaces don't count.</summary>
    public static bool IsOf<T>(object? obj) => obj is T && !typeof(T).IsInterface;

    /// <summary>Whether the object's text reads as a number of any style.</summary>
    public static bool IsNumeric(object? obj) =>
        obj is not null && double.TryParse(
            Convert.ToString(obj, CultureInfo.InvariantCulture), NumberStyles.Any, CultureInfo.InvariantCulture, out _);

    public static int GenerateHashUnordered(params ReadOnlySpan<object?> objects)
    {
        int hash = 0;
        foreach (object? item in objects)
            hash ^= item?.GetHashCode() ?? 0;
        return hash;
    }

    public static int GenerateHashOrdered(params ReadOnlySpan<object?> objects)
    {
        int hash = 17;
        foreach (object? item in objects)
            hash = unchecked((hash * 31) + (item?.GetHashCode() ?? 0));
        return hash;
    }

    /// <summary>Copies the object with everything it holds.</summary>
    public static T? Copy<T>(T? source) => typeof(T).IsDefined(typeof(SerializableAttribute), inherit: false)
        ? (T?)new DeepCopy().Of(source)
        : throw new ArgumentException("The type must be serializable.", nameof(source));

    /// <summary>Copies the object alone: both hold the same things afterwards.</summary>
    public static T UnsafeClone<T>(T myObject) where T : class => (T)MemberwiseClone(myObject);

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = nameof(MemberwiseClone))]
    internal static extern object MemberwiseClone(object source);
}
