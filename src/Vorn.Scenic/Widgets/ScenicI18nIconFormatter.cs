namespace Vorn.Scenic;

/// <summary>Lets a text show the picture whose name a value is: "{fee:icon}".</summary>
public sealed class ScenicI18nIconFormatter() : I18nFormatterBase("icon")
{
    public override string Format(object toFormat) => ScenicUIHelper.GetIconString($"{toFormat}");
}
