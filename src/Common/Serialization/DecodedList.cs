namespace Common.Serialization;

/// <summary>A decoded array.</summary>
public class DecodedList : List<object?>;
