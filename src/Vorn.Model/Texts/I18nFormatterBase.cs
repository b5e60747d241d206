namespace Vorn.Model;

/// <summary>Writes values in a way of its own wherever a text says so: "{price:icon}".</summary>
public abstract class I18nFormatterBase(string name)
{
    public string Name => name;

    public abstract string Format(object toFormat);
}
