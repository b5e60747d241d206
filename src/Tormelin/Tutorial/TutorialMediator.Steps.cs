using static Tormelin.TutorialStepBase;
using static Tormelin.TutorialStepBase.CategoryDefinitionId;
using static Tormelin.TutorialStepBase.TargetDefinitionId;

namespace Tormelin;

/// <remarks>Here: which step belongs to which quest of assets/Definitions/Quests.def.</remarks>
public sealed partial class TutorialMediator
{
    private void AddSteps()
    {
        CategoryDefinitionId[] materials = [ProductionMaterials, Production], crops = [ProductionProducts, Production];
        Add((uint)QuestDefinitionId.FirstLight, new TutorialStepUpgradeCastle(this));
        Add(7962, new TutorialStepQuestBook(this, [ACabinStory]));
        AddWatching(4434, new TutorialStepBuyFromMarket(this, [Industrial], [Cabin]));
        AddWatching(TutorialStepTaxes.QuestId, new TutorialStepTaxes(this, Industrial, Cabin), BuyAgain([Industrial], Cabin));
        AddWatching(6659, new TutorialStepBuyFromMarket(this, [Crafting], [Bakery01]));
        var moveTool = new TutorialStepMoveTool(this);
        configuration.Add(9178, new(moveTool.OnEnable, moveTool.OnDisable) { HandleCustomEvent = moveTool.HandleCustomEvent });
        AddWatching(4436, new TutorialStepBuyFromMarket(this, materials, [ClayPit]));
        AddWatching(
            4447,
            new TutorialStepBoostConstructing(this, ClayPit),
            new TutorialStepBuyAgain(this, materials, ClayPit) { NeededState = TileObjectViewState.Constructing });
        AddWatching(4445, new TutorialStepBoostProducing(this, ClayPit), BuyAgain(materials, ClayPit));
        AddWatching(4443, new TutorialStepBuyFromMarket(this, [Industrial], [All]));
        Add(4461, new TutorialStepUpgradeCastle(this));
        AddWatching(6651, new TutorialStepBuyFromMarket(this, crops, [Farm]));
        AddWatching(6665, new TutorialStepBuyFromMarket(this, crops, [Cistern]));
        AddWatching(7816, new TutorialStepBakeBread(this, Bakery01), BuyAgain([Crafting], Bakery01));
        Add((uint)QuestDefinitionId.TutorialMarketPlace, new TutorialStepHighlight(this, MarketPlace));
        Add(7957, new TutorialStepHudButton(this, UISection.NewsHudButton));
        AddWatching(4059,
        [
            .. Upgrade([Industrial], Cabin, CabinLevel2), .. Upgrade(crops, Farm, FarmLevel2), .. Upgrade(crops, Cistern, CisternLevel2),
        ]);
        AddWatching(5193, new TutorialStepBuyFromMarket(this, [Decoration], [TargetDefinitionId.Path]));
        AddWatching(5171, new TutorialStepDestruct(this, [Shroom01]));
        Add(5205, new TutorialStepQuestBook(this, [Income01Story]));
        Add(5179, new TutorialStepPlayfieldZone(this));
        AddWatching(5181, new TutorialStepBuyFromMarket(this, [Decoration], [Hedge, Fence, KeepOffSign, DragonSkeletonPremium, Flowers01]));
        AddWatching(5219, new TutorialStepDestruct(this,
        [
            BoxTrasure01, BoxTrasure02, BoxTrasure03, BoxTrasure04, BoxTrasure05, BoxTrasure06, BoxTrasure07, BoxTrasure08, BoxTrasure09,
            BoxTrasure10, BoxTrasure11,
        ]));
        Add(5405, new TutorialStepRefreshBuilding(this, SwampCottage));
        Add(5404, new TutorialStepRefreshBuilding(this, WizardTower));
        Add(5516, new TutorialStepRefreshBuilding(this, GoblinMainBuildingBuildingSite01));
    }

    private TutorialStepBuyAgain BuyAgain(CategoryDefinitionId[] shelf, TargetDefinitionId target) => new(this, shelf, target);

    private TutorialStepBase[] Upgrade(CategoryDefinitionId[] shelf, TargetDefinitionId current, TargetDefinitionId target)
    {
        var upgrade = new TutorialStepUpgradeBuilding(this, current, target, 1);
        return [upgrade, new TutorialStepBuyAgain(this, shelf, current) { IsNeeded = () => !upgrade.IsDone }];
    }

    private void Add(uint questId, TutorialStepBase step) => configuration.Add(questId, new(step.OnEnable, step.OnDisable));

    /// <summary>These steps also follow the quest's tasks and the buildings.</summary>
    private void AddWatching(uint questId, params TutorialStepBase[] steps) => configuration.Add(
        questId,
        new(() => Array.ForEach(steps, step => step.OnEnable()), () => Array.ForEach(steps, step => step.OnDisable()))
        {
            TaskProgress = task => Array.ForEach(steps, step => step.OnProgress(task)),
            TileObjectViewStateChanged = changed => Array.ForEach(steps, step => step.OnTileObjectViewStateChange(changed)),
        });
}
