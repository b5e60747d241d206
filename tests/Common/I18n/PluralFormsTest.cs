/*
 * Checks the plural rules that choose a translation's form from a count. PluralStrings gives the
 * rule text for a language code, PluralFormsCalculator.Make turns it into a calculator, or null if
 * it cannot be read, and Evaluate returns the index of the form. The last test goes beneath that,
 * building a node tree by hand from scanner tokens.
 */
using System.Globalization;
using Common.I18n.GettextUtility;

namespace Common.Tests;

public sealed class PluralFormsTest
{
    /// <summary>
    /// Each pair is count:form. In Russian 21 and 101 end in 1 and take form 0, but 11 and 111 are
    /// exceptions with form 2. In Arabic the last two digits decide, so 110 counts like 10.
    /// </summary>
    [TestCase("de", "0:1 1:0 2:1 -1:1")]
    [TestCase("fr", "0:0 1:0 2:1")]
    [TestCase("ru", "1:0 21:0 101:0 2:1 4:1 22:1 0:2 5:2 11:2 14:2 25:2 111:2")]
    [TestCase("ar", "0:0 1:1 2:2 3:3 110:3 11:4 99:4 100:5 102:5")]
    [TestCase("lt", "1:0 2:1 11:2 20:2")]
    [TestCase("ro", "1:0 0:1 19:1 20:2")]
    public void LanguagesCountTheirWay(string language, string forms)
    {
        var calculator = PluralFormsCalculator.Make(PluralStrings.GetByShort(language));
        var counts = forms.Split(' ').Select(form => long.Parse(form.Split(':')[0], CultureInfo.InvariantCulture));
        // Rebuilding the whole line from the results lets a failure show which count went wrong.
        Assert.That(string.Join(' ', counts.Select(n => $"{n}:{calculator?.Evaluate(n)}")), Is.EqualTo(forms));
    }

    [Test]
    public void EveryBuiltInRuleIsReadable()
    {
        // All 676 two-letter codes are tried, including those of no language, so even the default
        // rule has to be readable.
        var languages = from first in "abcdefghijklmnopqrstuvwxyz" from second in "abcdefghijklmnopqrstuvwxyz" select $"{first}{second}";
        Assert.That(
            languages.Where(language => PluralFormsCalculator.Make(PluralStrings.GetByShort(language)) == null),
            Is.Empty);
    }

    /// <summary>
    /// A null form means the rule is refused, as for chained % or ==, a tab, or anything after the
    /// rule but line-end marks. A form outside nplurals becomes 0: n = 2 with two plurals allows
    /// only 0 and 1. A remainder by zero also gives 0.
    /// </summary>
    [TestCase("nplurals = 2 ; plural = ( n != 1 )", 5, 1)]
    [TestCase("nplurals=2; plural=n;\\n\n", 1, 1)]
    [TestCase("nplurals=2; plural=n", 2, 0)]
    [TestCase("nplurals=9; plural=n%0", 5, 0)]
    [TestCase("nplurals=3; plural=n%100%10", 5, null)]
    [TestCase("nplurals=2; plural=n==1==1", 5, null)]
    [TestCase("nplurals=2;\tplural=n", 5, null)]
    [TestCase("nplurals=2; plural=n; n", 5, null)]
    [TestCase("nplurals=2; plural=(n", 5, null)]
    [TestCase("nplurals=2; plural=n ? 1", 5, null)]
    [TestCase("nplurals=2; plural=|| n", 5, null)]
    [TestCase("", 5, null)]
    public void RulesAreReadStrictly(string rule, long n, int? form) =>
        Assert.That(PluralFormsCalculator.Make(rule)?.Evaluate(n), Is.EqualTo(form));

    [Test]
    public void AWalkEntersEachNodeBeforeItsOperandsAndLeavesItAfterThem()
    {
        var scanner = new PluralFormsScanner("? n 7");
        var root = new PluralFormsNode(scanner.Token);
        // Slot 0 gets n and slot 2 gets 7. Slot 3 receives the token after the end, and the
        // expected walk shows no node for it. Slot 1 stays empty and is skipped.
        foreach (int slot in (int[])[0, 2, 3])
        {
            scanner.NextToken();
            root.SetNode(slot, new(scanner.Token));
        }

        List<string> steps = [];
        PluralFormsNode.IterateNodes(root, node => steps.Add($"<{node.Token.TokenType}"), _ => steps.Add(">"));
        Assert.That(string.Concat(steps), Is.EqualTo("<Question<N><Number>>"));
        // With n = 0 the condition is false, so the value comes from slot 2. This must run before
        // ReleaseNode empties that slot.
        Assert.That(root.Evaluate(0), Is.EqualTo(7));
        Assert.That($"{root.ReleaseNode(2)}", Is.EqualTo("[Node: Token=[Token: Type=Number, Number=7]]"));
        Assert.That(root.Node(2), Is.Null);
    }
}
