using System.Globalization;

namespace Common.Expression;

/// <summary>A number or a text; a text that reads as a number is both.</summary>
public readonly struct RpnOperand
{
    private readonly string? text;

    public RpnOperand(double number) => NumValue = number;

    public RpnOperand(string text)
    {
        this.text = text;
        NumValue = double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number)
            ? number
            : double.NaN;
    }

    /// <summary>NaN for a text that is no number.</summary>
    public double NumValue { get; }

    public bool IsNumeric => !double.IsNaN(NumValue);

    public bool IsString => text != null;

    // Adding zero turns -0 into 0; nobody wants to read "-0".
    public string StrValue => text ?? (NumValue + 0).ToString("G15", CultureInfo.InvariantCulture);

    /// <summary>The first character of a text, or the one with this number; else character 0.</summary>
    public char CharValue => text?.FirstOrDefault() ?? (NumValue is >= 0 and < char.MaxValue ? (char)NumValue : '\0');

    /// <summary>The name the value was read from.</summary>
    public string? FieldName { get; init; }
}
