/*
 * Decides which method of RpnExpressionBase works out the result of an operator.
 */
namespace Common.Expression;

public enum OperatorGroup
{
    Unknown,
    Arithmetic,
    Comparison,
    Logical,
    Bitwise,
    Conditional,
    Assignment,
}
