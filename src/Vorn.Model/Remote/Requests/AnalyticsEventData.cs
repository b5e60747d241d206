/*
 * Reports a named event with a level and three amounts, which are 0 unless the sender sets them.
 */
namespace Vorn.Model;

public sealed class AnalyticsEventData : IRequestData
{
    [Property("evt")] public string? Event;
    [Property("lv")] public long Level;
    [Property("sc")] public long SoftCurrencyAmount;
    [Property("hc")] public long HardCurrencyAmount;
    [Property("mt")] public long MaterialResourceAmount;

    public string Uri => "/events/create";
}
