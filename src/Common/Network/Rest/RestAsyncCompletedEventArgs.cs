/*
 * Hands the outcome of an asynchronous request to its completion; reading ResponseMessage does not
 * raise a stored error, so call RaiseExceptionIfPresent first to learn of one.
 */
using System.ComponentModel;

namespace Common.Network.Rest;

public sealed class RestAsyncCompletedEventArgs(RestResponseMessage responseMessage, Exception? error, bool cancelled, object? userState)
    : AsyncCompletedEventArgs(error, cancelled, userState)
{
    public RestResponseMessage ResponseMessage => responseMessage;

    /// <summary>Fails if the request failed or was cancelled.</summary>
    public void RaiseExceptionIfPresent() => RaiseExceptionIfNecessary();
}
