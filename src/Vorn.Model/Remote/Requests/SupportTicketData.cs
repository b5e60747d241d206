/*
 * Sends a support message, which goes out as a "bug" in "en" unless the caller sets otherwise.
 */
namespace Vorn.Model;

public sealed class SupportTicketData : IRequestData
{
    [Property("msg")] public string? Message;
    [Property("t")] public string? Type = "bug";
    [Property("lng")] public string? Language = "en";

    public string Uri => "/supports/create";
}
