/*
 * Reports a defect in three texts; queued reports share an envelope, as their path is the same.
 */
namespace Vorn.Model;

public sealed class AnalyticsDefectData : IRequestData
{
    [Property("sec")] public string? Section;
    [Property("msg")] public string? Message;
    [Property("nfo")] public string? Information;

    public string Uri => "/defects/create";
}
