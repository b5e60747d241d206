namespace Vorn.Scenic;

/// <summary>A dialogue that shows one quest; a <see cref="TutorialCondition"/> in it asks which.</summary>
public interface IQuestContent
{
    QuestItem? QuestItem { get; }
}
