namespace Vorn.Scenic;

/// <summary>What an icon or an effect does while it is shown.</summary>
public interface ISpriteBehaviour
{
    void TriggerStart();

    /// <summary>It is taken away.</summary>
    void TriggerEnd();

    /// <param name="selectedObject">The part of it that the player tapped.</param>
    void OnSelected(Transform selectedObject);
}
