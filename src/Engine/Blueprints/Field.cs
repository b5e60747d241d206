using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>Something a blueprint can set: a public field, or a property that can be written.</summary>
internal sealed class Field
{
    private static readonly Dictionary<(Type, string), Field> Known = [];

    private readonly MemberInfo member;

    private Field(MemberInfo member) => this.member = member;

    public string Name => member.Name;

    public Type Type => member is FieldInfo plain ? plain.FieldType : ((PropertyInfo)member).PropertyType;

    public static Field Of(Type type, string name)
    {
        if (!Known.TryGetValue((type, name), out var found))
            Known[(type, name)] = found = new Field(Find(type, name));
        return found;
    }

    public void Set(object target, object? value)
    {
        if (member is FieldInfo plain)
            plain.SetValue(target, value);
        else
            ((PropertyInfo)member).SetValue(target, value);
    }

    /// <summary>The present list with one more entry.</summary>
    public object Append(object target, object entry)
    {
        object? present = member is FieldInfo plain ? plain.GetValue(target) : ((PropertyInfo)member).GetValue(target);
        return TextValue.MakeList(Type, [.. (present as IEnumerable ?? Array.Empty<object>()).Cast<object?>(), entry]);
    }

    private static MemberInfo Find(Type type, string name)
    {
        var all = type.GetMembers(BindingFlags.Instance | BindingFlags.Public).Where(member => member
            is FieldInfo { IsInitOnly: false } or PropertyInfo { SetMethod.IsPublic: true }).ToList();
        return all.Find(member => member.Name == name) ?? throw new FormatException($"{type.Name} has no \"{name}\"{Hint()}");

        string Hint() =>
            all.Find(member => member.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } alike ? $", but \"{alike.Name}\"" : "";
    }
}
