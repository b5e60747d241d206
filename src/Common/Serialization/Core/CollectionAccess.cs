using System.Collections.Concurrent;
using System.Reflection;

namespace Common.Serialization.Core;

/// <summary>Fills collections whose element type is known only at run time.</summary>
internal abstract class CollectionAccess
{
    private static readonly ConcurrentDictionary<Type, CollectionAccess?> Known = new();

    public abstract Type ElementType { get; }

    public abstract void Add(object collection, object? element);

    public abstract Array CreateArray(List<object?> elements, Func<object?, Type, object?> convert);

    /// <returns>None for a type to which nothing can be added.</returns>
    public static CollectionAccess? Of(Type type) => Known.GetOrAdd(type, static type =>
    {
        if (type.GetInterfaces().Prepend(type).FirstOrDefault(IsCollection) is { } collection)
        {
            return (CollectionAccess)Activator.CreateInstance(
                typeof(CollectionAccess<>).MakeGenericType(collection.GetGenericArguments()))!;
        }

        var add = type.GetMethods().FirstOrDefault(method => method.Name == "Add" && method.GetParameters().Length == 1);
        return add is null ? null : new AddMethod(add);
    });

    private static bool IsCollection(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(ICollection<>);

    private sealed class AddMethod(MethodInfo method) : CollectionAccess
    {
        private readonly MethodInvoker invoker = MethodInvoker.Create(method);

        public override Type ElementType { get; } = method.GetParameters()[0].ParameterType;

        public override void Add(object collection, object? element) => invoker.Invoke(collection, element);

        public override Array CreateArray(List<object?> elements, Func<object?, Type, object?> convert) =>
            throw new NotSupportedException($"{method.DeclaringType} is no array.");
    }
}

internal sealed class CollectionAccess<T> : CollectionAccess
{
    public override Type ElementType => typeof(T);

    public override void Add(object collection, object? element) => ((ICollection<T>)collection).Add((T)element!);

    public override Array CreateArray(List<object?> elements, Func<object?, Type, object?> convert)
    {
        var result = new T[elements.Count];
        for (int index = 0; index < result.Length; index++)
            result[index] = (T)convert(elements[index], typeof(T))!;
        return result;
    }
}
