namespace Common.I18n.GettextUtility;

/// <summary>A number, word or operator of a plural rule.</summary>
/// <param name="Number">The value, when the token is a number.</param>
public readonly record struct PluralFormsToken(PluralFormsToken.Type TokenType, int Number = 0)
{
    public enum Type
    {
        Error,
        Eof,
        Number,
        N,
        Plural,
        Nplurals,
        Equal,
        Assign,
        Greater,
        GreaterOrEqual,
        Less,
        LessOrEqual,

        /// <summary>The remainder, "%".</summary>
        Reminder,
        NotEqual,
        LogicalAnd,
        LogicalOr,
        Question,
        Colon,
        Semicolon,
        LeftBracket,
        RightBracket,
    }

    public override string ToString() => $"[Token: Type={TokenType}, Number={Number}]";
}
