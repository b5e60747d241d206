/*
 * Checks formula evaluation from text to text. Each case goes through Eval, which runs a new
 * Formula on the shared MathParser.Instance, so no variable leaks from one case to the next.
 * Formula supplies two named values, count as 10 and share as 9, and the cases for variables and
 * comparisons build on them. Results are compared as strings, so number formatting is part of what
 * is tested.
 */
using Common.Expression;

namespace Common.Tests;

public sealed class ExpressionTest
{
    /// <summary>
    /// Division of whole numbers drops the fraction towards zero: -7 / 2 is -3. The sign binds
    /// tighter than the power, so -2 ** 2 is 4, and powers group from the right: 2 ** 3 ** 2 is 2
    /// ** 9, or 512. Dividing by zero gives Infinity, not an error.
    /// </summary>
    [TestCase("", "")]
    [TestCase("1 + 2 * 3", "7")]
    [TestCase("(1 + 2) * 3", "9")]
    [TestCase("-7 / 2", "-3")]
    [TestCase("-1 / 2", "0")]
    [TestCase("-7 % 3", "-1")]
    [TestCase("7 // 3", "1")]
    [TestCase("0.1 + 0.2", "0.3")]
    [TestCase("1 / 0", "Infinity")]
    [TestCase("-2 ** 2", "4")]
    [TestCase("2 ** 3 ** 2", "512")]
    [TestCase("- -1", "1")]
    [TestCase("1e-3 * 1E+3", "1")]
    [TestCase("0x1F + .5", "31.5")]
    public void Counts(string formula, string result) => Assert.That(Eval(formula), Is.EqualTo(result));

    [Test]
    public void AnOperandIsAlsoACharacter()
    {
        // Text gives its first character, or '\0' when empty. Numbers are cut to a character code,
        // 65.9 becoming 'A', while 65535, negative numbers and NaN give '\0'.
        RpnOperand[] operands = [new("65"), new(""), new(65.9), new(65535), new(-1), new(double.NaN)];
        Assert.That(operands.Select(operand => operand.CharValue), Is.EqualTo("6\0A\0\0\0"));
    }

    /// <summary>
    /// Bit operators round their operands down first: 1.7 becomes 1, so 6 | 1 is 7, and -1.5
    /// becomes -2, so -2 &amp; 3 is 2. That count &gt; share holds shows a numeric comparison,
    /// since as text "10" sorts before "9".
    /// </summary>
    [TestCase("1 && 2", "0")]
    [TestCase("2 > 1 || 0", "1")]
    [TestCase("!(1 > 2)", "1")]
    [TestCase("! (count > 1)", "0")]
    [TestCase("!count", "0")]
    [TestCase("!!(count)", "1")]
    [TestCase("count != 10", "0")]
    [TestCase("count !< share", "1")]
    [TestCase("count > share", "1")]
    [TestCase("'b' > 'a'", "1")]
    [TestCase("3 & 5", "1")]
    [TestCase("6 | 1.7", "7")]
    [TestCase("-1.5 & 3", "2")]
    [TestCase("6 ^ 3", "5")]
    public void Compares(string formula, string result) => Assert.That(Eval(formula), Is.EqualTo(result));

    /// <summary>
    /// Plus adds when both texts read as numbers and joins otherwise. A doubled quote stands for
    /// one quote, and brackets, commas or question marks inside quotes are plain text. The x and u
    /// suffixes read hex digits as characters: 41 and 42 are A and B, 0043 is C.
    /// </summary>
    [TestCase("'a' + 1", "a1")]
    [TestCase("'1' + '2'", "3")]
    [TestCase("'it''s'", "it's")]
    [TestCase("''''", "'")]
    [TestCase("\"(a, b)\" + ' ?'", "(a, b) ?")]
    [TestCase("'4142'x + '0043'u", "ABC")]
    public void JoinsTexts(string formula, string result) => Assert.That(Eval(formula), Is.EqualTo(result));

    /// <summary>
    /// Function names ignore case, a left-out argument makes the result NaN, and sin(PI) must print
    /// as a clean 0 despite floating-point error.
    /// </summary>
    [TestCase("max(2, 5) + min(1, -3)", "2")]
    [TestCase("min(-share, 0)", "-9")]
    [TestCase("max(-(1 + 2), 5)", "5")]
    [TestCase("MAX((1), 2)", "2")]
    [TestCase("max(, 2)", "NaN")]
    [TestCase("sin(PI)", "0")]
    [TestCase("pow(2, max(1, 10))", "1024")]
    public void Calls(string formula, string result) => Assert.That(Eval(formula), Is.EqualTo(result));

    /// <summary>
    /// The branch not taken must raise no error: foo is undefined, yet 1 ? 5 : foo(1) gives 5.
    /// Conditionals nest to the right and may stand inside arguments, as in max(2, 4) + 1.
    /// </summary>
    [TestCase("count > 1 ? 'items' : 'item'", "items")]
    [TestCase("0 ? 1 : 0 ? 2 : 3", "3")]
    [TestCase("1 ? 0 ? 1 : 2 : 3", "2")]
    [TestCase("max(1 ? 2 : 3, 0 ? 9 : 1 ? 4 : 5) + 1", "5")]
    [TestCase("2 * (0 ? 1 : max(1, 2)) + 1", "5")]
    [TestCase("1 ? 5 : foo(1)", "5")]
    [TestCase("x := 0 ? 1 : 2", "2")]
    public void TakesOneBranch(string formula, string result) => Assert.That(Eval(formula), Is.EqualTo(result));

    /// <summary>
    /// Messages are compared whole, spelling included, so rewording one in the parser breaks its
    /// case here. Similar mistakes can have different messages: a missing bracket is reported one
    /// way for (1 + 2 and another for max(1.
    /// </summary>
    [TestCase("'abc' - 1", "Invalid string operation: -, left: NaN, right 1, operator: Minus.")]
    [TestCase("'abc' & 1", "Bitwise operation not defined for strings")]
    [TestCase("max(1)", "Incorrect number of arguments passed to function: max (1)")]
    [TestCase("foo(1)", "Undefined function: foo")]
    [TestCase("#(1)", "Undefined function: #")]
    [TestCase("a ? 1", "False condidtion missing from condition expression")]
    [TestCase("(a ? 1)", "False condition missing from conditional expression")]
    [TestCase("1 : 2", "True condition missing from conditional expression")]
    [TestCase("(1 + 2", "Unmatched perentheses: (1 + 2")]
    [TestCase("1 + 2)", "Unmatched perentheses: 1 + 2)")]
    [TestCase("max(1", "Unhandled Operator : max")]
    [TestCase("1 +", "Insufficiant operands on stack for operator: +")]
    [TestCase("1 <> 2", "Insufficiant operands on stack for operator: <")]
    [TestCase("1, 2", "No matching Function token for Argument token")]
    [TestCase("max((1, 2), 3)", "No matching function for argument")]
    [TestCase("5 := 1", "Only variables can be set: :=")]
    public void NamesTheFault(string formula, string message) =>
        Assert.That(() => Eval(formula), Throws.TypeOf<ExpressionException>().With.Message.EqualTo(message));

    [Test]
    public void VariablesLast()
    {
        // One Formula serves all four calls because it keeps the variables: x goes from 4 to 8,
        // and total becomes 9.
        var formula = new Formula();
        Assert.That(formula.Eval(MathParser.Instance, "x := 4"), Is.EqualTo("4"));
        Assert.That(formula.Eval(MathParser.Instance, "x *= 2"), Is.EqualTo("8"));
        formula.Eval(MathParser.Instance, "total := x + 1");
        Assert.That(formula.Eval(MathParser.Instance, "T"), Is.EqualTo("9"));
    }

    private static string Eval(string formula) => new Formula().Eval(MathParser.Instance, formula);

    private sealed class Formula : RpnExpressionBase
    {
        /// <summary>
        /// Null means the name has no value here; x and total then rely on what was assigned to
        /// them.
        /// </summary>
        public override string? GetIdentifier(string id) => id switch
        {
            "count" => "10",
            "share" => "9",
            _ => null,
        };
    }
}
