namespace Vorn.Scenic;

/// <summary>A dialogue that shows one category; a <see cref="TutorialCondition"/> in it asks which.</summary>
public interface ICategoryContent
{
    CategoryDefinition? CategoryDefinition { get; }
}
