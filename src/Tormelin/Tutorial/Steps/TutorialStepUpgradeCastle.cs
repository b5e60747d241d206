namespace Tormelin;

public sealed class TutorialStepUpgradeCastle(TutorialMediator parentMediator) : TutorialStepBase(parentMediator)
{
    private TileObjectItem[] castle = [];

    public override void OnEnable()
    {
        castle = [ItemManager.IdleBuildings.GetSnapshot().First(item => item.Definition.Family == Family.IdleBuildingMainBuilding)];
        SetTileObjectHighlightIcon(true, castle);
        SetMarkers(new([UISection.InfoPopupUpgradeButton], [castle[0].Definition.Id]));
    }

    public override void OnDisable()
    {
        SetTileObjectHighlightIcon(false, castle);
        RemoveMarkers();
    }
}
