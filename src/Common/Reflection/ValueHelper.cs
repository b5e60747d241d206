using System.Globalization;

namespace Common.Utility;

/// <summary>Comparison and default of values whose type is known only at run time.</summary>
public static class ValueHelper
{
    /// <summary>
    /// Integers of any width are compared as numbers, fractions of any kind nearly; an integer never equals a fraction.
    /// </summary>
    public static bool AreEqual(object? objA, object? objB)
    {
        if (objA is null || objB is null)
            return objA is null && objB is null;
        if (objA.GetType() == objB.GetType())
            return objA.Equals(objB);
        if (IsInteger(objA.GetType()) && IsInteger(objB.GetType()))
            return ToDecimal(objA) == ToDecimal(objB);
        return IsFraction(objA) && IsFraction(objB) && ApproxEquals(ToDouble(objA), ToDouble(objB));
    }

    public static bool IsInteger(Type type) =>
        !type.IsEnum && Type.GetTypeCode(type) is >= TypeCode.SByte and <= TypeCode.UInt64;

    public static bool ApproxEquals(double d1, double d2)
    {
        if (d1 == d2)
            return true;

        double epsilon = (System.Math.Abs(d1) + System.Math.Abs(d2) + 10) * System.Math.ScaleB(1, -52);
        double difference = d1 - d2;
        return -epsilon < difference && difference < epsilon;
    }

    /// <summary>What a member of this type holds untouched; small integers and enumerations answer the int 0.</summary>
    public static object? GetDefaultValue(Type type)
    {
        switch (Type.GetTypeCode(type))
        {
            case TypeCode.Boolean:
                return false;
            case TypeCode.Int64 or TypeCode.UInt64:
                return 0L;
            case TypeCode.Single:
                return 0f;
            case TypeCode.Double:
                return 0d;
            case TypeCode.Decimal:
                return 0m;
            case TypeCode.DateTime:
                return DateTime.MinValue;
            case >= TypeCode.Char and <= TypeCode.UInt32:
                return 0;
        }

        if (type == typeof(Guid))
            return Guid.Empty;
        return type == typeof(DateTimeOffset) ? DateTimeOffset.MinValue : null;
    }

    private static bool IsFraction(object value) => value is float or double or decimal;

    private static decimal ToDecimal(object value) => Convert.ToDecimal(value, CultureInfo.InvariantCulture);

    private static double ToDouble(object value) => Convert.ToDouble(value, CultureInfo.InvariantCulture);
}
