using Common.Utility;

namespace Common.Network.Http.Message;

public sealed class ByteArrayHttpMessageConverter() : HttpMessageConverterBase(MediaType.APPLICATION_OCTET_STREAM, MediaType.ALL)
{
    protected override bool Supports(Type type) => type == typeof(byte[]);

    protected override T? ReadInternal<T>(IHttpInputMessage message) where T : class => StreamHelper.ToByteArray(Rewind(message)) as T;

    protected override void WriteInternal(object content, IHttpOutputMessage message) =>
        message.Body = stream => stream.Write((byte[])content);
}
