namespace Common.Network.Http.Message;

/// <summary>Turns values into bodies and bodies into values.</summary>
public interface IHttpMessageConverter
{
    IList<MediaType> SupportedMediaTypes { get; }

    /// <param name="mediaType">None asks for any.</param>
    bool CanRead(Type type, MediaType? mediaType);

    /// <inheritdoc cref="CanRead"/>
    bool CanWrite(Type type, MediaType? mediaType);

    T? Read<T>(IHttpInputMessage message) where T : class;

    void Write(object content, MediaType? contentType, IHttpOutputMessage message);
}
