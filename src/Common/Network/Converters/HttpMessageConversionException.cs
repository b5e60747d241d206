namespace Common.Network.Http.Message;

/// <summary>A body and a value do not fit.</summary>
public class HttpMessageConversionException : Exception
{
    public HttpMessageConversionException() { }

    public HttpMessageConversionException(string message) : base(message) { }

    public HttpMessageConversionException(string message, Exception? cause) : base(message, cause) { }
}
