using System.Reflection;
using System.Reflection.Emit;

namespace Engine;

/// <summary>What the engine has to know about a class of components, found out once.</summary>
internal sealed class ComponentType
{
    private static readonly Dictionary<Type, ComponentType> Known = [];

    private readonly Type type;
    private readonly Dictionary<string, Action<object>?> methods = [];

    private ComponentType(Type type)
    {
        this.type = type;
        CopyState = StateCopier.Of(type);
        Updates = type.IsAssignableTo(typeof(SceneScript)) && Find("OnUpdate")!.DeclaringType != typeof(SceneScript);
        UpdatesLate = type.IsAssignableTo(typeof(SceneScript)) && Find("OnLateUpdate")!.DeclaringType != typeof(SceneScript);
        Init = Find("Init") is { IsPublic: false } init ? Bind(init) : null;
    }

    /// <summary>From the first to the second.</summary>
    public Action<object, object> CopyState { get; }

    public bool Updates { get; }

    public bool UpdatesLate { get; }

    /// <summary>The set-up that every new copy runs before anything else.</summary>
    public Action<object>? Init { get; }

    public static ComponentType Of(Component component) => Of(component.GetType());

    public static ComponentType Of(Type type)
    {
        if (!Known.TryGetValue(type, out var found))
            Known[type] = found = new ComponentType(type);
        return found;
    }

    /// <summary>A method without parameters, public or not.</summary>
    public Action<object>? Method(string name)
    {
        if (!methods.TryGetValue(name, out var method))
            methods[name] = method = Find(name) is { } found ? Bind(found) : null;
        return method;
    }

    private static Action<object> Bind(MethodInfo method)
    {
        var caller = new DynamicMethod(method.Name, typeof(void), [typeof(object)], typeof(ComponentType).Module, skipVisibility: true);
        var code = caller.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Castclass, method.DeclaringType!);
        code.Emit(OpCodes.Callvirt, method);
        if (method.ReturnType != typeof(void))
            code.Emit(OpCodes.Pop);
        code.Emit(OpCodes.Ret);
        return caller.CreateDelegate<Action<object>>();
    }

    // A private method of a base class is not among the methods of the derived one.
    private MethodInfo? Find(string name)
    {
        for (var at = type; at != null && at != typeof(Component); at = at.BaseType)
            if (at.GetMethod(name, StateCopier.Instance | BindingFlags.DeclaredOnly, []) is { ContainsGenericParameters: false } method)
                return method;
        return null;
    }
}
