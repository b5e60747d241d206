namespace Vorn.Controller;

public interface IUpdateable
{
    /// <summary>Called once per frame.</summary>
    /// <param name="deltaTime">The frame's duration in seconds.</param>
    void Update(float deltaTime);
}
