namespace Vorn.Scenic;

/// <summary>Moves an icon's picture from the icon's own place to where it touches the thing below.</summary>
internal interface IPerch
{
    void SettleOn(IDisplayObject building);
}
