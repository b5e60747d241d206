namespace Vorn.Scenic;

/// <summary>Lets a dialogue give the button beside it the first of its offers that fits.</summary>
public sealed class ButtonCustomEventOfferBridge : SceneScript
{
    /// <summary>Empty takes any offer.</summary>
    public Family[] OfferFamiliesFilter = [];

    public ButtonCustomEvent? GetChild() => Object.Get<ButtonCustomEvent>();
}
