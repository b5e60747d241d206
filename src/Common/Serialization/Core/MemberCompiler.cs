using System.Reflection;
using System.Reflection.Emit;

namespace Common.Serialization.Core;

/// <summary>Compiles the reading and writing of one member, private ones included.</summary>
internal static class MemberCompiler
{
    public static GenericGetter Getter(Type type, FieldInfo field) =>
        Getter(type, field.FieldType, code => code.Emit(OpCodes.Ldfld, field));

    public static GenericGetter Getter(Type type, MethodInfo getter) =>
        Getter(type, getter.ReturnType, code => Call(code, getter));

    public static GenericSetter Setter(Type type, FieldInfo field) =>
        Setter(type, field.FieldType, code => code.Emit(OpCodes.Stfld, field));

    public static GenericSetter Setter(Type type, MethodInfo setter) =>
        Setter(type, setter.GetParameters()[0].ParameterType, code => Call(code, setter));

    private static GenericGetter Getter(Type type, Type memberType, Action<ILGenerator> read)
    {
        var method = new DynamicMethod("Get", typeof(object), [typeof(object)], typeof(MemberCompiler).Module, true);
        var code = method.GetILGenerator();
        LoadTarget(code, type);
        read(code);
        if (memberType.IsValueType)
            code.Emit(OpCodes.Box, memberType);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<GenericGetter>();
    }

    private static GenericSetter Setter(Type type, Type memberType, Action<ILGenerator> write)
    {
        var method = new DynamicMethod(
            "Set", typeof(object), [typeof(object), typeof(object)], typeof(MemberCompiler).Module, true);
        var code = method.GetILGenerator();
        LoadTarget(code, type);
        code.Emit(OpCodes.Ldarg_1);
        code.Emit(OpCodes.Unbox_Any, memberType);
        write(code);
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<GenericSetter>();
    }

    // Unboxing gives the address inside the box, so that a structure is changed where it lies.
    private static void LoadTarget(ILGenerator code, Type type)
    {
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(type.IsValueType ? OpCodes.Unbox : OpCodes.Castclass, type);
    }

    private static void Call(ILGenerator code, MethodInfo method) =>
        code.Emit(method.DeclaringType!.IsValueType ? OpCodes.Call : OpCodes.Callvirt, method);
}
