/*
 * Works out one function or operator at a time for RpnEval, which has already popped the operands.
 * EvalOperator picks the method by the operator's group, and that method picks the calculation by
 * type. Only assignments touch the state of the instance, the array assignTo.
 */
using System.Globalization;

namespace Common.Expression;

public abstract partial class RpnExpressionBase
{
    private static RpnOperand EvalFunction(RpnFunction func, RpnOperand[] args)
    {
        // A function may be written with the name of its library.
        string name = func.StrValue[(func.StrValue.LastIndexOf('.') + 1)..];
        // The name, in any case, and the number of arguments must both match; a known name with
        // another count gets its own message. The rounding makes sin(pi) exactly 0.
        return (name.ToLowerInvariant(), args) switch
        {
            ("min", [var a, var b]) => new(System.Math.Min(a.NumValue, b.NumValue)),
            ("max", [var a, var b]) => new(System.Math.Max(a.NumValue, b.NumValue)),
            ("pow", [var a, var b]) => new(System.Math.Pow(a.NumValue, b.NumValue)),
            ("sin", [var a]) => new(System.Math.Round(System.Math.Sin(a.NumValue), 10)),
            ("min" or "max" or "pow" or "sin", _) => throw new ExpressionException(
                $"Incorrect number of arguments passed to function: {name} ({args.Length})"),
            _ => throw new ExpressionException($"Undefined function: {name}"),
        };
    }

    private static RpnOperand MathOperator(RpnOperator op, RpnOperand left, RpnOperand right)
    {
        double l = left.NumValue;
        double r = right.NumValue;
        // One operand that isn't numeric is enough to make "+" join texts and the other operators
        // fail.
        if (!left.IsNumeric || !right.IsNumeric)
        {
            return op.OpType == OperatorType.Plus
                ? new(left.StrValue + right.StrValue)
                : throw new ExpressionException(FormattableString.Invariant(
                    $"Invalid string operation: {op.StrValue}, left: {l}, right {r}, operator: {op.OpType}."));
        }

        // "-7 / 2" gives -3, cut toward zero, and "-7 % 2" gives -1, with the sign of the left
        // side. These are doubles, so dividing by 0 gives infinity or NaN and no exception.
        return new(op.OpType switch
        {
            OperatorType.Plus => l + r,
            OperatorType.Minus => l - r,
            OperatorType.Multiply => l * r,
            OperatorType.IntegerDivide => System.Math.Truncate(l / r),
            OperatorType.Remainder => l % r,
            OperatorType.Exponent => System.Math.Pow(l, r),
            _ => 0,
        });
    }

    private static RpnOperand CompOperator(RpnOperator op, RpnOperand left, RpnOperand right)
    {
        // Named values are texts; two of them that are numbers compare as numbers.
        bool areTexts = left.IsString && right.IsString && !(left.IsNumeric && right.IsNumeric);
        // Order follows the culture, equality below the exact characters, so texts that the
        // culture ranks alike can still be unequal to "=". CompareTo puts NaN below every number
        // and equal to itself.
        int order = areTexts
            ? CultureInfo.CurrentCulture.CompareInfo.Compare(left.StrValue, right.StrValue)
            : left.NumValue.CompareTo(right.NumValue);
        bool isEqual = areTexts ? left.StrValue == right.StrValue : order == 0;
        return Truth(op.OpType switch
        {
            OperatorType.CompEqual => isEqual,
            OperatorType.CompNotEqual => !isEqual,
            OperatorType.CompLessThan => order < 0,
            OperatorType.CompLessThanEqual => order <= 0,
            OperatorType.CompGreater => order > 0,
            OperatorType.CompGreaterEqual => order >= 0,
            _ => false,
        });
    }

    /// <summary>
    /// Both sides are evaluated before this call, so an assignment in brackets to the right of
    /// "&amp;&amp;" happens even if the left is 0. The last arm is "!", which turns 0 into 1 and
    /// all else into 0 and ignores its left side.
    /// </summary>
    private static RpnOperand LogicalOperator(RpnOperator op, RpnOperand left, RpnOperand right) => Truth(op.OpType switch
    {
        OperatorType.LogicalAnd => left.NumValue == 1 && right.NumValue == 1,
        OperatorType.LogicalOr => left.NumValue == 1 || right.NumValue == 1,
        _ => right.NumValue == 0,
    });

    private static RpnOperand BitWiseOperator(RpnOperator op, RpnOperand left, RpnOperand right)
    {
        if (!left.IsNumeric || !right.IsNumeric)
            throw new ExpressionException("Bitwise operation not defined for strings");

        // Rounds down, so -2.5 becomes -3; checked throws for NaN and for what is outside the
        // range of long.
        long l = checked((long)System.Math.Floor(left.NumValue));
        long r = checked((long)System.Math.Floor(right.NumValue));
        return new(op.OpType switch
        {
            OperatorType.BitwiseAnd => l & r,
            OperatorType.BitwiseOr => l | r,
            _ => l ^ r,
        });
    }

    private static RpnOperand Truth(bool value) => new(value ? 1 : 0);

    /// <summary>
    /// Conditional operators don't come here: RpnEval carries them out as jumps.
    /// </summary>
    private RpnOperand EvalOperator(RpnOperator op, RpnOperand left, RpnOperand right) => op.OpGroup switch
    {
        OperatorGroup.Arithmetic => MathOperator(op, left, right),
        OperatorGroup.Comparison => CompOperator(op, left, right),
        OperatorGroup.Logical => LogicalOperator(op, left, right),
        OperatorGroup.Bitwise => BitWiseOperator(op, left, right),
        OperatorGroup.Assignment => AssignOperator(op, left, right),
        _ => throw new ExpressionException($"Invalid operator: {op}"),
    };

    // Only the first letter counts: "total := 5" sets t.
    private RpnOperand AssignOperator(RpnOperator op, RpnOperand left, RpnOperand right)
    {
        // EvalIdentifier sets FieldName on what it reads from a name. The letter test keeps the
        // index within the 26 variables.
        if (left.FieldName is not { } name || !char.IsAsciiLetter(name[0]))
            throw new ExpressionException($"Only variables can be set: {op.StrValue}");

        // The old value is read here and not from left, which may hold the text of a named value.
        // With 5 stored, "x += 2" stores 7.
        ref double variable = ref assignTo[VariableIndex(name)];
        double value = right.NumValue;
        variable = op.OpType switch
        {
            OperatorType.AssignPlus => variable + value,
            OperatorType.AssignMinus => variable - value,
            OperatorType.AssignMultiply => variable * value,
            OperatorType.AssignIntegerDivide => variable / (int)value,
            OperatorType.AssignRemainder => variable % value,
            _ => value,
        };
        // Hands on the new value, so assignments can be chained.
        return new(variable);
    }
}
