/*
 * Decides whether a converter fits a value's type and a media type, and settles the Content-Type
 * header before a body is written. Subclasses supply Supports, ReadInternal and WriteInternal, and
 * the public methods call them around the shared checks. Rewind and ReadText help subclasses to
 * read a body.
 */
using System.Text;

namespace Common.Network.Http.Message;

public abstract class HttpMessageConverterBase(params MediaType[] supportedMediaTypes) : IHttpMessageConverter
{
    public virtual IList<MediaType> SupportedMediaTypes { get; } = [.. supportedMediaTypes];

    public virtual bool CanRead(Type type, MediaType? mediaType) => Supports(type) && CanRead(mediaType);

    public virtual bool CanWrite(Type type, MediaType? mediaType) => Supports(type) && CanWrite(mediaType);

    public virtual T? Read<T>(IHttpInputMessage message) where T : class => ReadInternal<T>(message);

    /// <summary>A content type that the message has already stays.</summary>
    public virtual void Write(object content, MediaType? contentType, IHttpOutputMessage message)
    {
        if (message.Headers.ContentType is null)
        {
            if (contentType is null || contentType.IsWildcardType || contentType.IsWildcardSubtype)
                contentType = GetDefaultContentType(content);
            if (contentType is not null)
                message.Headers.ContentType = contentType;
        }

        // Comes last because a subclass may take the charset from the header set above, as
        // StringHttpMessageConverter does.
        WriteInternal(content, message);
    }

    /// <summary>The body from its start, so that it can be read twice.</summary>
    internal static Stream Rewind(IHttpInputMessage message)
    {
        var body = message.Body;
        if (body.CanSeek)
            body.Position = 0;
        return body;
    }

    internal static string ReadText(IHttpInputMessage message, Encoding encoding)
    {
        // The body stays open for later reads, and a byte order mark overrides the given encoding.
        using var reader = new StreamReader(Rewind(message), encoding, detectEncodingFromByteOrderMarks: true, leaveOpen: true);
        return reader.ReadToEnd();
    }

    protected virtual bool CanRead(MediaType? mediaType) => mediaType is null || SupportedMediaTypes.Any(own => own.Includes(mediaType));

    protected virtual bool CanWrite(MediaType? mediaType) =>
        mediaType is null || mediaType == MediaType.ALL || SupportedMediaTypes.Any(own => own.IsCompatibleWith(mediaType));

    protected virtual MediaType? GetDefaultContentType(object content) => SupportedMediaTypes.FirstOrDefault();

    protected virtual Encoding GetContentTypeCharset(MediaType? contentType, Encoding defaultEncoding) =>
        contentType?.CharSet ?? defaultEncoding;

    protected abstract bool Supports(Type type);

    protected abstract T? ReadInternal<T>(IHttpInputMessage message) where T : class;

    protected abstract void WriteInternal(object content, IHttpOutputMessage message);
}
