namespace Common.Pattern;

/// <summary>Base of a class that exists once, made when it is first asked for.</summary>
public abstract class Singleton<TClassType>
    where TClassType : new()
{
    private static readonly Lazy<TClassType> SingletonInstance = new(() => new TClassType());

#pragma warning disable CA1000 // each class has its own, and is asked by its own name
    public static TClassType Instance => SingletonInstance.Value;
#pragma warning restore CA1000
}
