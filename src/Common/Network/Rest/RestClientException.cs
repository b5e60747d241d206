namespace Common.Network.Rest;

/// <summary>A request cannot be built, or its answer is missing or an error.</summary>
public class RestClientException : Exception
{
    public RestClientException() { }

    public RestClientException(string message) : base(message) { }

    public RestClientException(string message, Exception? cause) : base(message, cause) { }
}
