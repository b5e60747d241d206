using System.Globalization;

namespace Engine;

/// <summary>Keeps a field of a component equal to a value: a text, the length of a bar.</summary>
public sealed class DataField : DataScript
{
    public DataBinding From = new();

    public Component? To;

    /// <summary>The name of the field.</summary>
    public string Field = "";

    /// <summary>For texts, such as "{0:0.0} s".</summary>
    public string Format = "{0}";

    protected override void OnDataChanged()
    {
        if (To == null || From.Value is not { } value)
            return;
        var field = Engine.Field.Of(To.GetType(), Field);
        field.Set(To, field.Type == typeof(string)
            ? string.Format(CultureInfo.CurrentCulture, Format, value)
            : Convert.ChangeType(value, field.Type, CultureInfo.InvariantCulture));
    }
}
