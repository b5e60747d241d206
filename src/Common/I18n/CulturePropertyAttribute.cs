using System.Globalization;

namespace Common.I18n;

/// <summary>Tells for which culture a class is written.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CulturePropertyAttribute(string cultureName) : Attribute
{
    public string CultureName => cultureName;

    public CultureInfo Culture { get; } = CultureInfo.GetCultureInfo(cultureName);
}
