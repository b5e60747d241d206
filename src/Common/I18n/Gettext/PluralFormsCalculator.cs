namespace Common.I18n.GettextUtility;

/// <summary>Gives the plural form for a count by a rule such as "nplurals=2; plural=(n != 1)".</summary>
public sealed class PluralFormsCalculator
{
    private readonly Func<long, long> plural;

    internal PluralFormsCalculator(int nplurals, Func<long, long> plural)
    {
        NPlurals = nplurals;
        this.plural = plural;
    }

    public int NPlurals { get; }

    /// <returns>Null for a text that is no rule.</returns>
    public static PluralFormsCalculator? Make(string? str)
    {
        if (string.IsNullOrEmpty(str))
            return null;

        // Rules copied from a catalogue's head end with its line.
        if (str.EndsWith('\n'))
            str = str[..^1];
        if (str.EndsWith("\\n", StringComparison.Ordinal))
            str = str[..^2];
        if (!str.EndsWith(';'))
            str += ';';

        try
        {
            return new PluralFormsParser(new PluralFormsScanner(str)).Parse();
        }
        catch (FormatException)
        {
            return null;
        }
    }

    public int Evaluate(long n)
    {
        int form = (int)plural(n);
        return form >= 0 && form < NPlurals ? form : 0;
    }
}
