namespace Vorn.Scenic;

/// <summary>Takes data by name.</summary>
public interface IScenicDataProcessor
{
    void SetData(IReadOnlyDictionary<string, object> data);
}
