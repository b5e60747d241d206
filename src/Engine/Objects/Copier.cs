/*
 * Chooses by type how a value passes into a cloned tree and builds a delegate for it. Copier<T>
 * asks MapOf once and keeps the answer; a null map means that the value is taken as it is. Arrays
 * and lists are rebuilt element by element through the Copier of their element type. References to
 * objects and components follow the Copy marks, so the whole tree must carry its marks before any
 * state is copied.
 */
using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>How a value of this type comes into a copied tree.</summary>
internal static class Copier<T>
{
    private static readonly Func<T, T>? Map = (Func<T, T>?)Copier.MapOf(typeof(T));

    /// <summary>
    /// Null ends here, so the maps need no test for it.
    /// </summary>
    public static T Copy(T value) => Map == null || value == null ? value : Map(value);
}

internal static class Copier
{
    private const BindingFlags Methods = BindingFlags.Static | BindingFlags.NonPublic;

    /// <summary>Events, delegates, dictionaries and the like belong to one object alone; its copy begins without them.</summary>
    public static bool IsCopied(Type type)
    {
        // A string is enumerable too, so it has to pass before the test for IEnumerable below.
        if (type == typeof(string))
            return true;
        if (type == typeof(object) || type.IsAssignableTo(typeof(Delegate)))
            return false;
        // List<List<int>> is followed down to int and copied; List<Action> ends at a delegate and
        // is not.
        return ElementOf(type) is { } element ? IsCopied(element) : !type.IsAssignableTo(typeof(IEnumerable));
    }

    /// <summary>Null where the value itself is taken.</summary>
    public static Delegate? MapOf(Type type)
    {
        if (type.IsArray)
            return Make(nameof(CopyArray), ElementOf(type)!);
        if (ElementOf(type) is { } element)
            return Make(nameof(CopyList), element);
        if (type == typeof(SceneObject) || type == typeof(Transform) || type.IsInterface || type.IsAssignableTo(typeof(Component)))
            return Make(nameof(Aim), type);
        if (IsData(type))
            return Make(nameof(CopyData), type);
        // A struct is taken whole, so a reference inside it would still point into the source
        // tree. One of floats passes; one that holds a Transform or a list throws.
        if (type.IsValueType && !type.IsPrimitive
            && type.GetFields(StateCopier.Instance)
                .FirstOrDefault(field => field.FieldType != type && MapOf(field.FieldType) != null) is { } field)
        {
            throw new NotSupportedException(
                $"{type.Name}.{field.Name}: a struct cannot carry this into a copy; make it a class marked [Kept].");
        }

        return null;
    }

    public static bool IsData(Type type) => type.IsClass && type.IsDefined(typeof(KeptAttribute), inherit: true);

    /// <summary>Of an array or a list.</summary>
    public static Type? ElementOf(Type type) =>
        type.IsArray
            ? type.GetElementType()
            : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;

    private static Delegate Make(string method, Type argument)
    {
        var map = typeof(Copier).GetMethod(method, Methods)!.MakeGenericMethod(argument);
        // CopyList with int gives Func<List<int>, List<int>>, the type to which Copier<T> casts.
        return map.CreateDelegate(typeof(Func<,>).MakeGenericType(map.ReturnType, map.ReturnType));
    }

    private static T[] CopyArray<T>(T[] values)
    {
        var copy = new T[values.Length];
        for (int i = 0; i < copy.Length; i++)
            copy[i] = Copier<T>.Copy(values[i]);
        return copy;
    }

    private static List<T> CopyList<T>(List<T> values)
    {
        var copy = new List<T>(values.Count);
        foreach (var value in values)
            copy.Add(Copier<T>.Copy(value));
        return copy;
    }

    /// <summary>What lies in the copied tree is replaced by its copy, everything else stays.</summary>
    private static T Aim<T>(T target) where T : class => target switch
    {
        // Without a mark the target lies outside the copied tree and stays. A transform is found
        // through the mark of its object.
        Component component => (component.Copy ?? component) as T,
        SceneObject item => (item.Copy ?? item) as T,
        Transform transform => (transform.Object.Copy?.Transform ?? transform) as T,
        _ => target,
    } ?? target;

    private static T CopyData<T>(T data) where T : class
    {
        // The runtime type counts, so a subclass behind a base-typed field stays one. It needs a
        // public parameterless constructor.
        object copy = Activator.CreateInstance(data.GetType())!;
        StateCopier.Of(data.GetType())(data, copy);
        return (T)copy;
    }
}
