using Common.Expression;
using Common.Logging;

namespace Vorn.Model;

/// <summary>The calculations inside braces: "{seconds/60}". A name without a value stands for itself.</summary>
internal sealed class I18nExpression(I18nManager i18nManager, I18nPlaceholders placeholders) : RpnExpressionBase
{
    private string? emptyName;
    private string? textName;

    /// <summary>Whether the expression just evaluated is only the name of a value that is a text, however like a number it looks.</summary>
    public bool IsText(string expressionText) => textName == expressionText;

    public string Eval(string expressionText)
    {
        try
        {
            string text = Eval(MathParser.Instance, expressionText);
            // In a calculation it counts as 0, but alone it is an empty text.
            return emptyName == expressionText ? "" : text;
        }
        catch (ExpressionException)
        {
            return "";
        }
#pragma warning disable CA1031 // a value that can't be made must not take its whole window with it
        catch (Exception failure)
        {
            Log.Error("Texts", "\"{0}\" has no value: {1}", expressionText, failure);
            return "";
        }
#pragma warning restore CA1031
    }

    public override string GetIdentifier(string id)
    {
        object? value = i18nManager.GetPlaceholder(id, placeholders);
        if (value is I18nPlaceholderObject made)
            value = made.Parse(i18nManager, placeholders);
        string text = value is null ? id : FormattableString.Invariant($"{value}");
        if (value is string)
            textName = id;
        if (text.Length == 0)
            emptyName = id;
        return text;
    }
}
