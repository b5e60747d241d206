using Common.Network.Http;
using Common.Network.Http.Client;
using Common.Network.Http.Message;

namespace Common.Network.Rest.Client;

/// <summary>Asks for the media types from which the converters can read the expected answer.</summary>
public class AcceptHeaderRequestCallback(Type? responseType, IEnumerable<IHttpMessageConverter> messageConverters) : IRequestCallback
{
    protected IEnumerable<IHttpMessageConverter> MessageConverters => messageConverters;

    public virtual void DoWithRequest(IClientHttpRequest request)
    {
        if (responseType is null)
            return;

        // Copies, because sorting writes to them and requests on other threads share the converters' own.
        MediaType[] accepted =
        [
            .. messageConverters.Where(converter => converter.CanRead(responseType, null))
                .SelectMany(converter => converter.SupportedMediaTypes)
                .Select(type => new MediaType(type, type.Parameters.Where(_ => !type.Parameters.ContainsKey(MediaType.PARAM_CHARSET)))),
        ];
        MediaType.SortBySpecificity(accepted);
        request.Headers.Accept = accepted;
    }
}
