/*
 * Adds the number of arguments to an expression element of function type.
 */
namespace Common.Expression;

public sealed class RpnFunction(string name, int argCount) : RpnElement(name, ElementType.Function)
{
    public int ArgCount => argCount;
}
