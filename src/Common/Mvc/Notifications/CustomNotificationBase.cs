using System.Reflection;
using System.Text;

namespace Common.Mvc;

/// <summary>A notification that is named after its class and carries its public fields.</summary>
/// <typeparam name="T">The concrete notification class.</typeparam>
public abstract class CustomNotificationBase<T> : IControllerNotification
{
    /// <summary>The name of all notifications of this class.</summary>
    public static readonly string ID = CustomNotificationHelper.GetNotificationName(typeof(T));

    public string Name => ID;

    public virtual object? Body
    {
        get => new();
        set => throw new NotImplementedException();
    }

    public virtual string? Type
    {
        get => "";
        set => throw new NotImplementedException();
    }

    public override string ToString()
    {
        var text = new StringBuilder(Name).Append(" -> ");
        foreach (var field in GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
            text.Append(field.Name).Append(": ").Append(field.GetValue(this)).Append("; ");
        return text.ToString();
    }
}
