namespace Vorn.Scenic;

/// <summary>Takes values for the window's texts.</summary>
public interface IScenicI18nPlaceholdersProcessor
{
    void AddI18nPlaceholders(I18nPlaceholders placeholders);
}
