using System.Collections.Specialized;
using System.Text;

namespace Common.Network.Http.Message;

/// <summary>Reads and writes a <see cref="NameValueCollection"/> as a form, and writes a map of parts as a multipart body.</summary>
public class FormHttpMessageConverter : IHttpMessageConverter
{
    public static readonly Encoding DefaultCharset = new UTF8Encoding(false);

    private const string BoundaryChars = "-_1234567890abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";

    public IList<IHttpMessageConverter> PartConverters { get; set; } =
        [new ByteArrayHttpMessageConverter(), new StringHttpMessageConverter()];

    public virtual IList<MediaType> SupportedMediaTypes { get; } = [MediaType.APPLICATION_FORM_URLENCODED, MediaType.MULTIPART_FORM_DATA];

    public virtual bool CanRead(Type type, MediaType? mediaType) =>
        type.IsAssignableTo(typeof(NameValueCollection))
        && (mediaType is null || SupportedMediaTypes.Any(own => own != MediaType.MULTIPART_FORM_DATA && own.Includes(mediaType)));

    public virtual bool CanWrite(Type type, MediaType? mediaType) =>
        (type.IsAssignableTo(typeof(NameValueCollection)) || type.IsAssignableTo(typeof(IDictionary<string, object>)))
        && (mediaType is null || SupportedMediaTypes.Any(own => own.IsCompatibleWith(mediaType)));

    public virtual T? Read<T>(IHttpInputMessage message) where T : class
    {
        string[] pieces = HttpMessageConverterBase.ReadText(message, message.Headers.ContentType?.CharSet ?? DefaultCharset).Split('&');
        var form = new NameValueCollection(pieces.Length);
        foreach (string[] pair in pieces.Select(piece => piece.Split('=', 2)))
            form.Add(HttpUtils.FormDecode(pair[0]), HttpUtils.FormDecode(pair.ElementAtOrDefault(1)));
        return form as T;
    }

    /// <param name="contentType">Not used: the kind of the content decides.</param>
    public virtual void Write(object content, MediaType? contentType, IHttpOutputMessage message)
    {
        if (content is NameValueCollection form)
            WriteForm(form, message);
        else if (content is IDictionary<string, object> parts)
            WriteMultipart(parts, message);
    }

    protected virtual string GenerateMultipartBoundary() => Random.Shared.GetString(BoundaryChars, Random.Shared.Next(30, 41));

    protected virtual string? GetMultipartFilename(object part) => (part as FileInfo)?.Name;

    private static void WriteForm(NameValueCollection form, IHttpOutputMessage message)
    {
        message.Headers.ContentType = MediaType.APPLICATION_FORM_URLENCODED;
        var pairs = form.AllKeys.SelectMany(name =>
            form.GetValues(name)?.Select(value => $"{HttpUtils.FormEncode(name)}={HttpUtils.FormEncode(value)}")
            ?? [HttpUtils.FormEncode(name) ?? ""]);
        byte[] bytes = DefaultCharset.GetBytes(string.Join('&', pairs));
        message.Body = stream => stream.Write(bytes);
    }

    private void WriteMultipart(IDictionary<string, object> parts, IHttpOutputMessage message)
    {
        string boundary = GenerateMultipartBoundary();
        message.Headers.ContentType = new MediaType(MediaType.MULTIPART_FORM_DATA, [new("boundary", boundary)]);
        message.Body = stream =>
        {
            using var writer = new StreamWriter(stream, DefaultCharset) { NewLine = "\r\n" };
            foreach (var (name, part) in parts)
            {
                writer.WriteLine($"--{boundary}");
                WritePart(name, HttpEntity.Of(part), writer);
                writer.WriteLine();
            }

            writer.WriteLine($"--{boundary}--");
        };
    }

    private void WritePart(string name, HttpEntity entity, StreamWriter writer)
    {
        var contentType = entity.Headers.ContentType;
        if (entity.Body is not { } body || PartConverters.FirstOrDefault(c => c.CanWrite(body.GetType(), contentType)) is not { } converter)
        {
            throw new HttpMessageNotWritableException(
                $"Could not write request: no suitable HttpMessageConverter found for part type [{entity.Body?.GetType().Name}]");
        }

        var part = new MultipartHttpOutputMessage(writer);
        part.Headers["Content-Disposition"] = GetContentDispositionFormData(name, GetMultipartFilename(body));
        part.Headers.SetAll(entity.Headers);
        converter.Write(body, contentType, part);
    }

    private static string GetContentDispositionFormData(string name, string? fileName) =>
        $"form-data; name=\"{name}\"" + (fileName is null ? "" : $"; filename=\"{fileName}\"");

    /// <summary>One part; it is written as soon as it gets its body.</summary>
    private sealed class MultipartHttpOutputMessage(StreamWriter bodyWriter) : IHttpOutputMessage
    {
        public HttpHeaders Headers { get; } = [];

        public Action<Stream> Body { set => WritePartBody(value); }

        private void WritePartBody(Action<Stream> write)
        {
            foreach (string name in Headers)
                bodyWriter.WriteLine($"{name}: {Headers[name]}");
            bodyWriter.WriteLine();
            bodyWriter.Flush();
            write(bodyWriter.BaseStream);
            bodyWriter.Flush();
        }
    }
}
