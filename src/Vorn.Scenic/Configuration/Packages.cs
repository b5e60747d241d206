namespace Vorn.Scenic;

/// <summary>The editions of the game, one for each store.</summary>
public enum Packages : uint
{
    Undefined = 0,
    GooglePellwick = 1,
    GoogleDravonet = 2,
    GoogleThistlebay = 3,
    AppleOrmsgate = 10,
    AmazonHollenbrook = 20,

    /// <summary>The desktop.</summary>
    QuorvaneDravonet = 30,
}
