using Common.Logging;
using Common.Network.Rest;

namespace Vorn.Model;

public static class AnswerReader
{
    private static readonly JsonHandler json = new();

    /// <param name="despiteStatus">The caller expects an answer with this error status.</param>
    /// <returns>Null if the request failed or the answer is no such thing.</returns>
    public static T? ReadJson<T>(
        this RestResponseMessage response, string logContext = RemoteProxy.LogContext + "Answer", bool despiteStatus = false)
        where T : class
    {
        if (response.HasError && !despiteStatus)
            return null;

#pragma warning disable CA1031 // the answer comes from outside and can be wrong in any way
        try
        {
            return response.GetString() is { } body ? json.ToObject<T>(body) : null;
        }
        catch (Exception failure)
        {
            // Neither the body nor the message, which may quote it: there can be an account id or a token in it.
            Log.Error(logContext, "Response: {0}; Exception: {1}.", response.StatusCode, failure.GetType().Name);
            return null;
        }
#pragma warning restore CA1031
    }
}
