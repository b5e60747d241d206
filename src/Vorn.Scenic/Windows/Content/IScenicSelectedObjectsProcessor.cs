namespace Vorn.Scenic;

/// <summary>Takes what the player has chosen.</summary>
public interface IScenicSelectedObjectsProcessor
{
    void SetSelectedObjects(IEnumerable<object?> objects);
}
