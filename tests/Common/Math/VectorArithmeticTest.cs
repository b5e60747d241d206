using System.Globalization;
using System.Reflection;
using Common.Math;

namespace Common.Tests;

/// <summary>Each kind of vector spells its arithmetic out, where one mistyped component is soon overlooked.</summary>
[TestFixture(typeof(Vector2F), 2)]
[TestFixture(typeof(Vector3F), 3)]
[TestFixture(typeof(Vector3I), 3)]
[TestFixture(typeof(Vector4F), 4)]
public sealed class VectorArithmeticTest(Type type, int size)
{
    private static readonly string[] axes = ["X", "Y", "Z", "W"];
    private static readonly double[][] samples = [[120, 240, 360, 600], [2, 3, 5, 4]];
    private static readonly double[] scalars = [60, 6];

    [TestCase("Add", "op_Addition", '+')]
    [TestCase("Subtract", "op_Subtraction", '-')]
    [TestCase("Multiply", "op_Multiply", '*')]
    [TestCase("Divide", "op_Division", '/')]
    public void WorksOnEachComponent(string name, string operatorName, char sign)
    {
        var methods = type.GetMethods().Where(method => method.Name == name || method.Name == operatorName).ToList();
        Assert.That(methods, Has.Count.GreaterThan(3));
        foreach (var method in methods)
        {
            var kinds = method.GetParameters().Select(parameter => parameter.ParameterType).ToArray();
            object?[] arguments = [.. kinds.Select((kind, i) => i > 1 ? null : kind == type ? Make(samples[i]) : Number(scalars[i]))];
            object result = method.Invoke(null, arguments) ?? arguments[2]!;
            var expected = Enumerable.Range(0, size).Select(axis => (Value(0, axis), Value(1, axis)) switch
            {
                var (a, b) => sign switch { '+' => a + b, '-' => a - b, '*' => a * b, _ => a / b },
            });
            Assert.That(Components(result), Is.EqualTo(expected), method.ToString());

            double Value(int place, int axis) => kinds[place] == type ? samples[place][axis] : scalars[place];
        }
    }

    [Test]
    public void HasItsProductsAndItsOpposite()
    {
        object u = Make(samples[0]), v = Make(samples[1]);
        double dot = samples[0].Zip(samples[1], (a, b) => a * b).Take(size).Sum();
        Assert.That(Call("DotProduct", u, v), Is.EqualTo(dot));
        Assert.That(type.GetMethod("GetLengthSquared")!.Invoke(v, null), Is.EqualTo(samples[1].Take(size).Sum(part => part * part)));
        Assert.That(Components(Call("Negate", v)), Is.EqualTo(samples[1].Take(size).Select(part => -part)));
        if (size == 2)
            Assert.That(Call("KrossProduct", u, v), Is.EqualTo(-120));
        if (size == 3)
            Assert.That(Components(Call("CrossProduct", u, v)), Is.EqualTo([120, 120, -120]));
    }

    private object Call(string name, params object[] arguments) =>
        type.InvokeMember(name, BindingFlags.InvokeMethod, null, null, arguments, CultureInfo.InvariantCulture)!;

    private object Number(double value) => type == typeof(Vector3I) ? (int)value : (object)(float)value;

    private object Make(double[] parts) => Activator.CreateInstance(type, [.. parts.Take(size).Select(Number)])!;

    private double[] Components(object vector) =>
        [.. axes.Take(size).Select(axis => Convert.ToDouble(type.GetProperty(axis)!.GetValue(vector), CultureInfo.InvariantCulture))];
}
