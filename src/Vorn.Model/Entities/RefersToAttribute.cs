namespace Vorn.Model;

/// <summary>Marks ids as those of definitions of a class, so that the content check can follow them.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RefersToAttribute(Type definitionType) : Attribute
{
    public Type DefinitionType => definitionType;
}
