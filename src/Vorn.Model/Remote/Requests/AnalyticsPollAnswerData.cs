/*
 * Carries one poll answer to the back end, each field under its short key.
 */
namespace Vorn.Model;

public sealed class AnalyticsPollAnswerData : IRequestData
{
    [Property("poll")] public string? PollName;
    [Property("sel")] public int Selection;
    [Property("msg")] public string? Message;

    public string Uri => "/polls/answer";
}
