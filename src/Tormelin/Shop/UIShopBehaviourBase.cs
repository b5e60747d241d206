using Common.Logging;
using Common.Tree;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>
/// The nodes of a shop's tree; here its tests. Events of windows and of other screens carry an array whose first element is the
/// selected category or offer; only the answers of <see cref="ScenicShopMediator.CheckExceedsLimit"/> carry the offer itself.
/// </summary>
public abstract partial class UIShopBehaviourBase : IViewBehaviour
{
    public ScenicShopMediator Mediator { get; set; } = null!;

    public InherenceDefinition ShopDefinition { get; set; } = null!;

    public CategoryDefinition? ActiveCategoryDefinition { get; private set; }

    public IView View => Mediator.View;

    public abstract Node Composite { get; }

    private ScenicViewProxy Facade => Mediator.Facade;

    protected static Node IsShopEventDecorator(ViewEventAction action, Node child) =>
        GeneralComposites.IsScenicEventArgumentAction(action, child);

    protected static Node IsShopEventParameterNameDecorator(string name, Node child) =>
        GeneralComposites.IsViewEventStringParameterAction(name, child);

    protected Node IsCustomEventOwnerDecorator(Node child) =>
        new Decorator(context => IsOwn(Notified<ScenicDefaultCustomEventNotification>(context)?.Owner), child);

    protected Node IsOfferCreatedOwnerDecorator(Node child) =>
        new Decorator(context => IsOwn(Notified<OfferCreatedNotification>(context)?.Owner), child);

    protected Node IsOfferUpdatedOwnerDecorator(Node child) =>
        new Decorator(context => IsOwn(Notified<OfferUpdatedNotification>(context)?.Owner), child);

    protected Node HasMultipleCategoriesChoice(Node multiple, Node one) =>
        new Choice(_ => ActiveCategoryDefinition is { } category && (category.HasParent() || category.HasChildren()), multiple, one);

    protected static Node HasSubCategoryCondition(Node child) =>
        new Condition(context => Selected<CategoryDefinition>(context)?.HasChildren() == true, child);

    protected static Node IsSubCategoryCondition(Node child) =>
        new Condition(context => Selected<CategoryDefinition>(context)?.HasParent() == true, child);

    protected static Node IsSelectedItemDefinitionIdDecorator(uint id, Node child) => IsSelected(offer => offer.Id == id, child);

    protected static Node IsSelectedOfferedIdDecorator(uint id, Node child) =>
        IsSelected(offer => offer.OfferedDefinition?.Id == id, child);

    protected static Node IsSelectedOfferedItemFamilyDecorator(Family family, Node child) =>
        IsSelected(offer => offer.OfferedDefinition?.Family == family, child);

    protected static Node IsSelectedOfferedItemResourceDecorator(Node child) =>
        IsSelected(offer => offer.OfferedDefinition?.GetType() == typeof(ResourceDefinition), child);

    protected static Node IsSelectedOfferedItemTileObjectDecorator(Node child) =>
        IsSelected(offer => offer.OfferedDefinition is TileObjectDefinition, child);

    protected static Node IsSelectedOfferItemStateDecorator(OfferState state, Node child) =>
        new Decorator(context => Selected<OfferItem>(context)?.State == state, child);

    protected static Node IsSelectedOfferAssetNameDecorator(string asset, Node child) => IsSelected(offer => offer.Asset == asset, child);

    protected static Node IsSelectedOfferNpcRequirementDecorator(Node child) => IsSelected(offer => offer.NeedsNpcQuest(), child);

    protected static Node HasSelectedItemOwnerDefinitionIdDecorator(uint id, Node child) =>
        IsSelected(offer => offer.OfferOwnerDefinitions.Any(owner => owner.Id == id), child);

    /// <summary>Whether this shop now sells something that the player lacks for the offer.</summary>
    protected Node HasOfferedDefinitionExchangeOfferDecorator(Node child) =>
        new Decorator(context => Bought(context) is { } wanted && HasExchangeOffer(wanted), child);

    private bool HasExchangeOffer(OfferItem wanted)
    {
#pragma warning disable CA1031 // the player then gets the plain prompt on what he lacks
        try
        {
            return ShopDefinition.GetOwningOffersByFamily(Family.OfferShop).Any(offer =>
                wanted.Invoices.Any(invoice => invoice.IsDeficiency && invoice.FeeDefinition.Id == offer.OfferedDefinitionId)
                && offer.FulfilsAllRequirements(Facade.ItemManager));
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            return false;
        }
#pragma warning restore CA1031
    }

    private bool IsOwn(object? owner) => ShopDefinition.Equals(owner);

    private static Decorator IsSelected(Func<OfferDefinition, bool> test, Node child) =>
        new(context => Selected<OfferItem>(context) is { } offer && test(offer.Definition), child);

    private static T? Selected<T>(object context, int index = 0)
        where T : class => ((context as ViewEventArguments)?.ObjectParameter as object?[])?.ElementAtOrDefault(index) as T;

    private static OfferItem? Bought(object context) => (context as ViewEventArguments)?.ObjectParameter as OfferItem;

    private static T? Notified<T>(object context)
        where T : class => (context as NotificationEvent)?.Notification as T;
}
