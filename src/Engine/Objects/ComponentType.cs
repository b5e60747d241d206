using System.Reflection;
using System.Reflection.Emit;

namespace Engine;

/// <summary>What the engine has to know about a class of components, found out once.</summary>
internal sealed class ComponentType
{
    private static readonly Dictionary<Type, ComponentType> Known = [];

    private readonly Type type;
    private readonly Dictionary<(string Name, bool TakesText), Action<object, string?>?> methods = [];

    private ComponentType(Type type)
    {
        this.type = type;
        CopyState = StateCopier.Of(type);
        (Updates, UpdatesLate, Animates) = (Overrides("OnUpdate"), Overrides("OnLateUpdate"), Overrides(nameof(SceneScript.Animate)));
        Init = Find("Init", []) is { IsPublic: false } init ? Bind(init) : null;
    }

    /// <summary>From the first to the second.</summary>
    public Action<object, object> CopyState { get; }

    public bool Updates { get; }

    public bool UpdatesLate { get; }

    public bool Animates { get; }

    /// <summary>The set-up that every new copy runs before anything else.</summary>
    public Action<object, string?>? Init { get; }

    public static ComponentType Of(Component component) => Of(component.GetType());

    public static ComponentType Of(Type type)
    {
        if (!Known.TryGetValue(type, out var found))
            Known[type] = found = new ComponentType(type);
        return found;
    }

    /// <summary>Calls a method, public or not, that takes a text or nothing. Without such a method nothing happens.</summary>
    public void Call(Component component, string name, string? text = null)
    {
        var key = (name, text != null);
        if (!methods.TryGetValue(key, out var method))
            methods[key] = method = Find(name, text == null ? [] : [typeof(string)]) is { } found ? Bind(found) : null;
        if (method != null)
            Scene.Try<Component, string?>(component, text, method);
    }

    private static Action<object, string?> Bind(MethodInfo method)
    {
        var caller = new DynamicMethod(method.Name, typeof(void), [typeof(object), typeof(string)], typeof(ComponentType).Module,
            skipVisibility: true);
        var code = caller.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Castclass, method.DeclaringType!);
        if (method.GetParameters().Length > 0)
            code.Emit(OpCodes.Ldarg_1);
        code.Emit(OpCodes.Callvirt, method);
        if (method.ReturnType != typeof(void))
            code.Emit(OpCodes.Pop);
        code.Emit(OpCodes.Ret);
        return caller.CreateDelegate<Action<object, string?>>();
    }

    private bool Overrides(string call) => type.IsAssignableTo(typeof(SceneScript)) && Find(call, [])!.DeclaringType != typeof(SceneScript);

    // A private method of a base class is not among the methods of the derived one.
    private MethodInfo? Find(string name, Type[] parameters)
    {
        for (var at = type; at != null && at != typeof(Component); at = at.BaseType)
        {
            if (at.GetMethod(name, StateCopier.Instance | BindingFlags.DeclaredOnly, parameters)
                is { ContainsGenericParameters: false } method)
            {
                return method;
            }
        }

        return null;
    }
}
