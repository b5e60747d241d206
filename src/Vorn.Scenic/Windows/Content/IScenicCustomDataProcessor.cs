namespace Vorn.Scenic;

/// <summary>Takes data of any kind, before or after the window has loaded.</summary>
public interface IScenicCustomDataProcessor
{
    void SetCustomData(ViewCustomDataSet data);
}
