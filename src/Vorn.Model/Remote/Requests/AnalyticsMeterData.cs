/*
 * Reports an amount for the meter named in the record.
 */
namespace Vorn.Model;

public sealed class AnalyticsMeterData : IRequestData
{
    [Property("met")] public string? MeterName;
    [Property("a")] public long Amount;

    public string Uri => "/meters/update";
}
