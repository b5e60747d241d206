namespace Vorn.Scenic;

/// <summary>Takes the things that a prompt is about.</summary>
public interface IScenicPromptItemsProcessor
{
    void SetItems(IEnumerable<RootItem> items);
}
