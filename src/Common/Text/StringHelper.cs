using System.Globalization;
using System.Text;

namespace Common.Utility;

public static class StringHelper
{
    /// <summary>Joins the words and begins each with a capital: "hello big-world" is "HelloBigWorld".</summary>
    public static string ToCamelCase(string str)
    {
        var result = new StringBuilder(str.Length);
        bool beginsWord = true;
        foreach (char unit in str)
        {
            if (unit is ' ' or '-' or '_' or '\t' or '\v')
            {
                beginsWord = true;
                continue;
            }

            result.Append(beginsWord ? char.ToUpper(unit, CultureInfo.CurrentCulture) : unit);
            beginsWord = false;
        }

        return result.ToString();
    }

    /// <summary>Matches don't overlap; an empty pattern matches nowhere.</summary>
    public static int CountMatches(string text, string pattern) =>
        pattern.Length == 0 ? 0 : text.AsSpan().Count(pattern);

    /// <returns>The place of the character's occurrence with that number, counted from 1; -1 if there are fewer.</returns>
    public static int XIndexOf(string str, char find, int count)
    {
        int index = -1;
        for (int found = 0; found < count; found++)
        {
            index = str.IndexOf(find, index + 1);
            if (index < 0)
                return -1;
        }

        return index;
    }
}
