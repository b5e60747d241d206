namespace Vorn.Scenic;

/// <summary>A tree whose nodes reach the managers of the view.</summary>
public interface IFacadeBehaviour
{
    ScenicViewProxy Facade { get; }
}
