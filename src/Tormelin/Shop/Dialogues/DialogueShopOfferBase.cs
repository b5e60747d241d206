namespace Tormelin;

/// <summary>Shows one offer with its picture and its whole price. The buttons with <see cref="ViewEventAction.Apply"/> buy it.</summary>
public abstract class DialogueShopOfferBase : DialogueShopOfferContent, IScenicPromptOfferProcessor
{
    /// <summary>The first template of the <see cref="UIBlueprint"/> beside it is a <see cref="DialogueShopChargeContainer"/>.</summary>
    public UIRepositionGrid? ChargeGrid;

    /// <summary>Show the offer's top-level category.</summary>
    public WidgetSprite[] CategorySprites = [];

    private readonly List<SceneObject> loadedSceneObjects = [];

    public virtual void SetOffer(OfferItem offerItem, RootItem? owner) => OfferItem = offerItem;

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        if (OfferItem is { } offer)
        {
            AddCharges(offer);
            QueueAll<DialogueDefinitionIconContainer>(icon => icon.SetDefinition(offer.Definition));
            AddOfferPlaceholders(offer);
            ShowCategory(offer.Definition);
            Prepare(offer);
            foreach (var button in Object.GetAllBelow<ButtonCustomEvent>(inactive: true))
            {
                if (button.OnClickEvent == ViewEventAction.Apply)
                    button.ObjectParameter = offer;
            }
        }

        HandlePreloadComplete();
        LoadContent();
    }

    public override void Unload()
    {
        base.Unload();
        foreach (var line in loadedSceneObjects)
        {
            line.SetActive(false);
            line.Destroy();
        }

        loadedSceneObjects.Clear();
    }

    /// <summary>Adds what this kind of window tells of the offer.</summary>
    protected virtual void Prepare(OfferItem offer)
    {
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandleLoadComplete();
    }

    private void ShowCategory(OfferDefinition offer)
    {
        if (offer.OfferCategoryDefinitions is not [var category, ..])
            return;

        foreach (var sprite in CategorySprites)
            sprite.SetContent((category.GetParents().FirstOrDefault() ?? category).Asset);
    }

    private void AddCharges(OfferItem offer)
    {
        if (ChargeGrid?.Object.Get<UIBlueprint>() is not { Blueprints: [var template, ..] })
            return;

        ScenicUIHelper.HideBlueprints(template);
        foreach (var invoice in offer.Invoices.Where(invoice => invoice.IsPublic))
        {
            var line = ScenicUIHelper.CreateChild(ChargeGrid.Object, template);
            line.Name = $"{loadedSceneObjects.Count + 1:000}";
            var charge = line.Get<DialogueShopChargeContainer>()
                ?? throw new InvalidOperationException($"{template}: a line of a price needs a {nameof(DialogueShopChargeContainer)}.");
            charge.SetText(invoice);
            PendingLoadContent.Add(charge);
            loadedSceneObjects.Add(line);
        }

        ChargeGrid.Reposition();
    }
}
