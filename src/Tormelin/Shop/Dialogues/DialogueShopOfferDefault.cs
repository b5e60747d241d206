namespace Tormelin;

/// <summary>The window of any offer that is no tile object.</summary>
public sealed class DialogueShopOfferDefault : DialogueShopOfferBase;
