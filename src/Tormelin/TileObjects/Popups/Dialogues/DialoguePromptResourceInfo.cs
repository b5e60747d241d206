/*
 * Fills the prompt from a dictionary with the keys "resource", "category" and "offers". SetData
 * has to come before Prepare, which calls PrepareItems and logs whatever goes wrong there. A
 * category takes precedence over offers, and with neither the third group of objects is shown.
 * AddCard makes each card and queues its dialogue and icons in PendingLoadContent.
 */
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

    /// <summary>Chooses the plural of a name.</summary>
    private const int Many = 2;

    private IReadOnlyDictionary<string, object>? data;

    public void SetData(IReadOnlyDictionary<string, object> data) => this.data = data;

    public override void Refresh()
    {
        base.Refresh();
        // Brings the list back to its start after the content has been refreshed.
        ItemsGrid?.Object.GetAbove<UiScrollView>()?.ResetPosition();
    }

    public override void Unload()
    {
        data = null;
        base.Unload();
    }

    protected override void Prepare()
    {
        ScenicUIHelper.HideBlueprints(BlueprintCategory);
#pragma warning disable CA1031 // the prompt opens with what was built so far
        try
        {
            // If this throws halfway, cards already queued remain, but the later steps, among them
            // the choice of the visible group, do not run.
            PrepareItems();
        }
        catch (Exception failure)
        {
            Log.Error(nameof(DialoguePromptResourceInfo), failure);
        }
#pragma warning restore CA1031
    }

    private void PrepareItems()
    {
        // Missing data, a missing key and a value of another type all end here, with the reason in
        // the log and no cards.
        if (data?.GetValueOrDefault("resource") is not RootDefinition resource)
        {
            Log.Error(nameof(DialoguePromptResourceInfo), "{0}", DescribeMissingResource());
            return;
        }

        I18nPlaceholders.AddName(resource, Many);
        I18nPlaceholders["hint"] = $"{resource.LocalizationTag}_hint".ToI18nPlaceholder();
        ShowDefinition(resource);
        // Stays the choice unless a category or at least one offer is found below.
        var shown = OthersObjects;
        // A "category" entry of the wrong type is logged but does not stop the method; the offers
        // are tried next.
        if (data.TryGetValue("category", out object? given) && given is not CategoryDefinition)
            Log.Error(nameof(DialoguePromptResourceInfo), "Category is null!");
        // From here "given" changes its meaning: if there is no category, the next condition
        // overwrites it with the "offers" entry, or with null if that is absent. An empty
        // collection is no error and matches no branch, so the third group stays chosen.
        if (given is CategoryDefinition category)
        {
            var card = AddCard<DialogueShopCategoryContainer>(BlueprintCategory, category, "category");
            card.SetText(category);
            card.SetEvent(category);
            shown = CategoryObjects;
        }
        else if (data.TryGetValue("offers", out given) && given is not IReadOnlyCollection<OfferItem>)
        {
            Log.Error(nameof(DialoguePromptResourceInfo), "Items is null!");
        }
        else if (given is IReadOnlyCollection<OfferItem> { Count: > 0 } offers)
        {
            foreach (var offer in offers)
            {
                var card = AddCard<DialogueShopOfferContainer>(ItemBlueprint, offer.Definition, "offers");
                card.SetText(offer);
                card.SetEvent(offer);
            }

            shown = OffersObjects;
        }

        // Visibility depends on membership in the chosen group, so an object listed in several
        // groups stays visible if the chosen one has it.
        foreach (var item in CategoryObjects.Concat(OffersObjects).Concat(OthersObjects))
            ScenicUIHelper.SetActive(item, shown.Contains(item));
        ItemsGrid!.Reposition();
    }

    /// <summary>
    /// Tells apart no data, no offers, readable offers and an entry of another type. Offers with
    /// the ids 3 and 7 end the message with "offers: 3 7".
    /// </summary>
    private string DescribeMissingResource() => data == null ? "No data set!" : data.GetValueOrDefault("offers") switch
    {
        null => "ResourceDefinition is null and there're no offers!",
        IEnumerable<OfferItem> offers => "ResourceDefinition is null, offers:" + string.Concat(offers.Select(it => $" {it.DefinitionId}")),
        _ => "ResourceDefinition is null and offers can't be casted!",
    };

    private T AddCard<T>(SceneObject? template, RootDefinition pictured, string subject)
        where T : DialogueBase
    {
        var card = ScenicUIHelper.CreateChild(ItemsGrid!.Object, template);
        // The card is already a child when it is counted, hence the minus one: the third child is
        // named "002".
        card.Name = $"{ItemsGrid.Transform.Count - 1:000}";
        // The exception ends up in the log through Prepare.
        var dialogue = card.Get<T>() ?? throw new InvalidOperationException($"Instance with {subject} is null!");
        PendingLoadContent.Add(dialogue);
        // The card's icons are queued on their own, each with the definition it is to picture.
        foreach (var icon in card.GetAllBelow<DialogueDefinitionIconContainer>(inactive: true))
        {
            icon.SetDefinition(pictured);
            PendingLoadContent.Add(icon);
        }

        return dialogue;
    }
}
