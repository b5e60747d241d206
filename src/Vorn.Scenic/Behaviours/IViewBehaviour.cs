namespace Vorn.Scenic;

/// <summary>A tree whose nodes send view notifications.</summary>
public interface IViewBehaviour
{
    IView View { get; }
}
