namespace Tormelin;

/// <summary>
/// Drives a shop from outside. <see cref="ViewEventAction.SelectOverview"/> opens it; <see cref="ViewEventAction.SelectCategory"/>
/// opens the category that is the first object, and marks the offers if an array of their definitions is the second.
/// </summary>
public sealed class ScenicShopEventNotification : ScenicCustomEventNotification<ScenicShopEventNotification>
{
    /// <summary>Without one nothing happens.</summary>
    public InherenceDefinition? ShopDefinition;
}
