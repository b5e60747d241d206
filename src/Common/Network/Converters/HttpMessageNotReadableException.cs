namespace Common.Network.Http.Message;

/// <summary>A body cannot be turned into a value.</summary>
public class HttpMessageNotReadableException : HttpMessageConversionException
{
    public HttpMessageNotReadableException() { }

    public HttpMessageNotReadableException(string message) : base(message) { }

    public HttpMessageNotReadableException(string message, Exception? cause) : base(message, cause) { }
}
