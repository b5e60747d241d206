/*
 * Sends a support code in the record, not in the path.
 */
namespace Vorn.Model;

public sealed class SupportCodeData : IRequestData
{
    [Property("code")] public string? SupportCode;

    public string Uri => "/supports/code";
}
