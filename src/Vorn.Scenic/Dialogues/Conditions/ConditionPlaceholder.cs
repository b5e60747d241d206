namespace Vorn.Scenic;

/// <summary>Looks whether the dialogue has a value.</summary>
public class ConditionPlaceholder : ConditionBase
{
    public string PropertyName = "";

    public ComparisonType Comparison;

    public enum ComparisonType
    {
        IsNotNull = 0,
        IsNull = 1,

        /// <summary>The value is an empty text, or no text at all.</summary>
        IsEmpty = 2,
        IsNotEmpty = 3,
    }

    protected override bool? Test()
    {
        if (PropertyName.Length == 0)
            return null;

        object? value = GetPlaceholder(PropertyName);
        return Comparison switch
        {
            ComparisonType.IsNotNull => value != null,
            ComparisonType.IsNull => value == null,
            ComparisonType.IsEmpty => value is not string { Length: > 0 },
            _ => value is string { Length: > 0 },
        };
    }
}
