using Common.Logging;

namespace Tormelin;

/// <summary>
/// Tells where a resource comes from: its "name", "hint" and symbol, and its shelf in the shop or the buildings that make it.
/// <see cref="DialoguePromptBase.ItemBlueprint"/> is a <see cref="DialogueShopOfferContainer"/>.
/// </summary>
public sealed class DialoguePromptResourceInfo : DialoguePromptBase, IScenicDataProcessor
{
    /// <summary>A <see cref="DialogueShopCategoryContainer"/>.</summary>
    public SceneObject? BlueprintCategory;

    /// <summary>One of the three groups is shown.</summary>
    public SceneObject[] CategoryObjects = [], OffersObjects = [], OthersObjects = [];

    private IReadOnlyDictionary<string, object>? data;

    public void SetData(IReadOnlyDictionary<string, object> data) => this.data = data;

    public override void Unload()
    {
        data = null;
        base.Unload();
    }

    protected override void Prepare()
    {
        ScenicUIHelper.HideBlueprints(BlueprintCategory);
        if (data?.GetValueOrDefault("resource") is not RootDefinition resource)
        {
            Log.Error(nameof(DialoguePromptResourceInfo), data == null ? "No data set!" : "ResourceDefinition is null!");
            return;
        }

        I18nPlaceholders.AddName(resource);
        I18nPlaceholders["hint"] = $"{resource.LocalizationTag}_hint".ToI18nPlaceholder();
        ShowDefinition(resource);
        var shown = OthersObjects;
        if (data.GetValueOrDefault("category") is CategoryDefinition category)
        {
            var card = AddCard<DialogueShopCategoryContainer>(BlueprintCategory, category);
            card.SetText(category);
            card.SetEvent(category);
            shown = CategoryObjects;
        }
        else if (data.GetValueOrDefault("offers") is IReadOnlyCollection<OfferItem> { Count: > 0 } offers)
        {
            foreach (var offer in offers)
            {
                var card = AddCard<DialogueShopOfferContainer>(ItemBlueprint, offer.Definition);
                card.SetText(offer);
                card.SetEvent(offer);
            }

            shown = OffersObjects;
        }

        foreach (var item in CategoryObjects.Concat(OffersObjects).Concat(OthersObjects))
            ScenicUIHelper.SetActive(item, shown.Contains(item));
        ItemsGrid!.Reposition();
    }

    private T AddCard<T>(SceneObject? template, RootDefinition pictured)
        where T : DialogueBase
    {
        var card = ScenicUIHelper.CreateChild(ItemsGrid!.Object, template);
        card.Name = $"{ItemsGrid.Transform.Count - 1:000}";
        var dialogue = card.Get<T>() ?? throw new InvalidOperationException($"{template}: a card needs a {typeof(T).Name}.");
        PendingLoadContent.Add(dialogue);
        foreach (var icon in card.GetAllBelow<DialogueDefinitionIconContainer>(inactive: true))
        {
            icon.SetDefinition(pictured);
            PendingLoadContent.Add(icon);
        }

        return dialogue;
    }
}
