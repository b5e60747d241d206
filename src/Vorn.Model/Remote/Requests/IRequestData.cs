namespace Vorn.Model;

/// <summary>A record for the back end. Every member marked with a key is sent, also when it is null.</summary>
public interface IRequestData
{
    /// <summary>Its path on the back end.</summary>
    string Uri { get; }
}
