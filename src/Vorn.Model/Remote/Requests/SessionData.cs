/*
 * Opens a session with the player's level, amounts, local clock and language; numbers left unset
 * go out as 0, texts as null.
 */
namespace Vorn.Model;

public sealed class SessionData : IRequestData
{
    [Property("lv")] public long Level;
    [Property("sc")] public long SoftCurrencyAmount;
    [Property("hc")] public long HardCurrencyAmount;
    [Property("mt")] public long MaterialResourceAmount;
    [Property("clt")] public long ClientLocalTicks;
    [Property("lng")] public string? Language;
    [Property("adid")] public string? AdvertiserId;

    public string Uri => "/sessions/create";
}
