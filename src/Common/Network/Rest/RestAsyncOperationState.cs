using Common.Network.Http;
using Common.Network.Http.Message;

namespace Common.Network.Rest;

/// <summary>Travels with a request from its start to its completion.</summary>
public sealed record RestAsyncOperationState(
    Uri Uri, HttpMethod Method, Action<RestAsyncCompletedEventArgs>? MethodCompleted, IEnumerable<IHttpMessageConverter> MessageConverters);
