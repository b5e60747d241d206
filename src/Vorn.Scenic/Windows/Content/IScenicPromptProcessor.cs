namespace Vorn.Scenic;

/// <summary>Takes the picture of a prompt.</summary>
public interface IScenicPromptProcessor
{
    void SetIconAsset(string asset);
}
