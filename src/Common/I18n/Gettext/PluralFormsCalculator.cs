namespace Common.I18n.GettextUtility;

/// <summary>Gives the plural form for a count by a rule such as "nplurals=2; plural=(n != 1)".</summary>
public sealed class PluralFormsCalculator
{
    private PluralFormsNode? plural;

    public int NPlurals { get; private set; }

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

        var calculator = new PluralFormsCalculator();
        return new PluralFormsParser(new PluralFormsScanner(str)).Parse(calculator) ? calculator : null;
    }

    public void Init(int nplurals, PluralFormsNode? plural) => (NPlurals, this.plural) = (nplurals, plural);

    public int Evaluate(long n)
    {
        int form = (int)(plural?.Evaluate(n) ?? 0);
        return form >= 0 && form < NPlurals ? form : 0;
    }
}
