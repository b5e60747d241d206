namespace Vorn.Scenic;

/// <summary>A place in the windows that the tutorial can point at. The numbers are no flags.</summary>
public enum UISection
{
    None = 0,
    ShopHudButton = 1,
    ShopPopupCategory = 2,
    ShopPopupOffer = 4,
    ShopPopupBuyButton = 8,
    InfoPopupConstructionBoostButton = 16,
    InfoPopupProducingBoostButton = 32,
    InfoPopupUpgradeButton = 64,
    PromptCertificateDeficiencyButton = 128,
    PromptOfferBuyButton = 256,
    QuestBookHudButton = 512,
    QuestBookItem = 1024,
    PromptDestructButton = 2048,
    ShopPopupSubCategory = 4096,
    NewsHudButton = 9192,
    CraftingPopupProduceButton = 18384,
    MoveToolHudButton = 36768,
}
