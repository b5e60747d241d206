namespace Vorn.Scenic;

/// <summary>Marks the public static method that makes a parameter of this type of a word, or answers null.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ConsoleParameterParserAttribute(Type commandType) : Attribute
{
    public Type CommandType => commandType;
}
