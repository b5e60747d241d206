/*
 * Of hands out one delegate per type, compiled on first request and cached in Known. Compile emits
 * a load and a store for each field KeptFields yields, so reflection runs once per type. Values go
 * straight into fields: no property setter runs.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Engine;

/// <summary>
/// Takes the public and the [Kept] fields of one object over to another of its type.
/// One small method is compiled for each type: lists of a hundred rows are copied while the player waits.
/// </summary>
internal static class StateCopier
{
    public const BindingFlags Instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<Type, Action<object, object>> Known = [];

    public static Action<object, object> Of(Type type)
    {
        if (!Known.TryGetValue(type, out var copier))
            Known[type] = copier = Compile(type);
        return copier;
    }

    private static Action<object, object> Compile(Type type)
    {
        var method = new DynamicMethod($"Copy{type.Name}", typeof(void), [typeof(object), typeof(object)], typeof(StateCopier).Module,
            skipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var field in KeptFields(type))
        {
            // Stfld needs the target beneath the value, so argument 1, the receiver, is pushed
            // before argument 0, the source.
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Castclass, type);
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Castclass, type);
            code.Emit(OpCodes.Ldfld, field);
            // With a map, Copy's result replaces the loaded value; otherwise it is stored as it
            // is, so a reference is shared.
            if (Copier.MapOf(field.FieldType) != null)
                code.Emit(OpCodes.Call, typeof(Copier<>).MakeGenericType(field.FieldType).GetMethod("Copy")!);
            code.Emit(OpCodes.Stfld, field);
        }
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, object>>();
    }

    private static IEnumerable<FieldInfo> KeptFields(Type type)
    {
        for (var at = type; at != null && at != typeof(Component) && at != typeof(SceneScript); at = at.BaseType)
        {
            // Going level by level reaches private fields of base classes, which GetFields on the
            // derived type omits.
            foreach (var field in at.GetFields(Instance | BindingFlags.DeclaredOnly))
            {
                if (!field.IsInitOnly && (field.IsPublic || field.IsDefined(typeof(KeptAttribute))) && Copier.IsCopied(field.FieldType))
                    yield return field;
            }
        }
    }
}
