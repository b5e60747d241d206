namespace Tormelin;

/// <summary>Points at the big book, and at quests in it.</summary>
public sealed class TutorialStepQuestBook(TutorialMediator parentMediator, TutorialStepBase.TargetDefinitionId[] highlightIds)
    : TutorialStepBase(parentMediator)
{
    public override void OnEnable() =>
        SetMarkers(new([UISection.QuestBookItem], [.. highlightIds.Select(id => (uint)id)]) { HudButton = UISection.QuestBookHudButton });

    public override void OnDisable() => RemoveMarkers();
}
