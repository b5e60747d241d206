using Common.Expression;

namespace Vorn.Model;

/// <summary>The calculations inside braces: "{seconds/60}". A name without a value stands for itself.</summary>
internal sealed class I18nExpression(I18nManager i18nManager, I18nPlaceholders placeholders) : RpnExpressionBase
{
    public string Eval(string expressionText)
    {
        try
        {
            return Eval(MathParser.Instance, expressionText);
        }
        catch (ExpressionException)
        {
            return "";
        }
    }

    public override string GetIdentifier(string id)
    {
        object? value = i18nManager.GetPlaceholder(id, placeholders);
        if (value is I18nPlaceholderObject made)
            value = made.Parse(i18nManager, placeholders);
        return value is null ? id : FormattableString.Invariant($"{value}");
    }
}
