using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using Common.Collection;

namespace Common.Utility;

/// <summary>Finds types, makes objects of them and looks at their members.</summary>
public static class ReflectionHelper
{
    private const BindingFlags Anyhow = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly ConcurrentDictionary<Type, ObjectActivator> ConstructorCache = new();

    /// <summary>
    /// Whether a value of the type can be assigned; for an open generic type, whether it is one of the interfaces.
    /// </summary>
    public static bool IsOf(Type thisType, Type type) => type.IsGenericTypeDefinition
        ? thisType.GetInterfaces().Any(face => face.IsGenericType && face.GetGenericTypeDefinition() == type)
        : type.IsAssignableFrom(thisType);

    /// <summary>Calls a method that is not public.</summary>
    public static object? FireMethod(string methodName, object instance, params object?[] args)
    {
        var method = instance.GetType().GetMethod(methodName, BindingFlags.Instance | BindingFlags.NonPublic)
            ?? throw new MissingMethodException(instance.GetType().FullName, methodName);
        return method.Invoke(instance, args);
    }

    /// <summary>The nearest base class first, <see cref="object"/> left out.</summary>
    public static ReadOnlyList<Type> GetParentClasses(Type sourceType)
    {
        List<Type> parents = [];
        for (var parent = sourceType.BaseType; parent is not null && parent != typeof(object); parent = parent.BaseType)
            parents.Add(parent);
        return new ReadOnlyList<Type>(parents);
    }

    public static IEnumerable<Type> GetTypesInNamespace(Assembly assembly, string nameSpace) =>
        assembly.GetTypes().Where(type => type.Namespace == nameSpace);

    /// <summary>Looks through everything that is loaded; an empty name gives nothing.</summary>
    public static Type? GetType(string? fullName)
    {
        if (string.IsNullOrEmpty(fullName))
            return null;

        string name = AssemblyHelper.RemoveAssemblyInfo(fullName);
        return Type.GetType(name)
            ?? AssemblyHelper.GetLoadedAssemblies().Select(assembly => assembly.GetType(name))
                .FirstOrDefault(type => type is not null)
            ?? throw new TypeLoadException($"Unable to find type {name}.");
    }

    /// <summary>Makes an object by its constructor without parameters, which need not be public.</summary>
    /// <param name="constructorParameters">If there are any, they choose the constructor.</param>
    public static object CreateDefaultInstance(
        Type objtype, Type[]? genericParameters = null, params object?[] constructorParameters)
    {
#pragma warning disable CA1031 // whatever went wrong is passed on inside
        try
        {
            var type = genericParameters is null ? objtype : objtype.MakeGenericType(genericParameters);
            return ConstructorCache.GetOrAdd(type, MakeCreator)(constructorParameters);
        }
        catch (Exception failure)
        {
            throw new InvalidOperationException(
                string.Format(
                    CultureInfo.InvariantCulture, "Failed to create instance for type '{0}' from assembly '{1}'",
                    objtype.FullName, objtype.AssemblyQualifiedName),
                (failure as TargetInvocationException)?.InnerException ?? failure);
        }
#pragma warning restore CA1031
    }

    public static ObjectActivator GetActivator(ConstructorInfo constructor)
    {
        var invoker = ConstructorInvoker.Create(constructor);
        return args => invoker.Invoke(args.AsSpan());
    }

    /// <summary>Names and values of the public properties; those that fail are left out.</summary>
    public static SafeDictionary<string, object?> GetAllPublicProperties(object item)
    {
        ArgumentNullException.ThrowIfNull(item);
        var properties = item.GetType().GetProperties();
        var values = new SafeDictionary<string, object?>(properties.Length);
        foreach (var property in properties.Where(property => property.GetGetMethod() is not null))
        {
            try
            {
                values.Add(property.Name, property.GetValue(item));
            }
            catch (Exception failure) when (failure is TargetInvocationException or TargetParameterCountException)
            {
                // An indexer, or a property that is not ready: the others still tell something.
            }
        }

        return values;
    }

    /// <summary>Own members come before inherited ones; private members of base classes are not seen.</summary>
    public static FieldInfo[] GetInstanceFields(Type type) => type.GetFields(Anyhow);

    /// <inheritdoc cref="GetInstanceFields"/>
    public static PropertyInfo[] GetInstanceProperties(Type type) => type.GetProperties(Anyhow);

    /// <summary>What is declared on the member or type itself, not on its base.</summary>
    public static T? GetAttribute<T>(MemberInfo info) where T : Attribute =>
        info.GetCustomAttributes<T>(inherit: false).FirstOrDefault();

    /// <summary>A value without a name of its own has no attributes.</summary>
    public static T? GetAttribute<T>(Enum value) where T : Attribute =>
        value.GetType().GetField(value.ToString()) is { } member ? GetAttribute<T>(member) : null;

    /// <inheritdoc cref="GetAttribute{T}(MemberInfo)"/>
    public static T[] GetAttributes<T>(Type type) where T : Attribute =>
        [.. type.GetCustomAttributes<T>(inherit: false)];

    private static ObjectActivator MakeCreator(Type type)
    {
        var constructor = type.GetConstructor(Anyhow, []) is { } plain ? ConstructorInvoker.Create(plain) : null;
        return args => args.Length == 0 && constructor is not null
            ? constructor.Invoke()
            : Activator.CreateInstance(type, Anyhow, null, args, CultureInfo.InvariantCulture)!;
    }
}
