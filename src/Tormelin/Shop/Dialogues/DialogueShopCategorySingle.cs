namespace Tormelin;

/// <summary>A shelf without tabs.</summary>
public sealed class DialogueShopCategorySingle : DialogueShopCategoryBase
{
    protected override CategoryDefinition? MainCategory => ActiveCategory;
}
