/*
 * Reads and writes strings through the charset of the Content-Type header, or Latin-1 if that
 * names none. ALL lets it match every media type, while text/plain stands first because the base
 * takes the first entry as the default type.
 */
using System.Text;

namespace Common.Network.Http.Message;

/// <summary>Texts, in the charset that their content type names.</summary>
public sealed class StringHttpMessageConverter() : HttpMessageConverterBase(new MediaType("text", "plain", "ISO-8859-1"), MediaType.ALL)
{
#pragma warning disable CA1707 // spelled as the constants of MediaType
    public static readonly Encoding DEFAULT_CHARSET = Encoding.Latin1;
#pragma warning restore CA1707

    protected override bool Supports(Type type) => type == typeof(string);

    protected override T? ReadInternal<T>(IHttpInputMessage message) where T : class =>
        ReadText(message, GetContentTypeCharset(message.Headers.ContentType, DEFAULT_CHARSET)) as T;

    protected override void WriteInternal(object content, IHttpOutputMessage message)
    {
        // Encodes at once, with the header that Write has settled; the delegate only copies bytes.
        byte[] bytes = GetContentTypeCharset(message.Headers.ContentType, DEFAULT_CHARSET).GetBytes((string)content);
        message.Body = stream => stream.Write(bytes);
    }
}
