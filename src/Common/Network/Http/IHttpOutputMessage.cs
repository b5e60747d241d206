namespace Common.Network.Http;

/// <summary>A message that is being written.</summary>
public interface IHttpOutputMessage
{
    HttpHeaders Headers { get; }

    /// <summary>Writes the body into the stream it is given.</summary>
    Action<Stream> Body { set; }
}
