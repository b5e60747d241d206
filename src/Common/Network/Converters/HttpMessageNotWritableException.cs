namespace Common.Network.Http.Message;

/// <summary>A value cannot be turned into a body.</summary>
public class HttpMessageNotWritableException : HttpMessageConversionException
{
    public HttpMessageNotWritableException() { }

    public HttpMessageNotWritableException(string message) : base(message) { }

    public HttpMessageNotWritableException(string message, Exception? cause) : base(message, cause) { }
}
