namespace Vorn.Model;

/// <summary>Only its path is used: the request has no records.</summary>
public sealed class BookingPromosData : IRequestData
{
    public string Uri => "/promos";
}
