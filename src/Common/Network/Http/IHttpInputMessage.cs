namespace Common.Network.Http;

/// <summary>A message that was received.</summary>
public interface IHttpInputMessage
{
    HttpHeaders Headers { get; }

    Stream Body { get; }
}
