/*
 * Lets Parser and RpnCtrl work without knowing how operators are spelt.
 */
namespace Common.Expression;

public interface ITokeniser
{
    IReadOnlyList<RpnToken> Tokenise(string expression);

    RpnOperator CreateOperator(RpnToken token);
}
