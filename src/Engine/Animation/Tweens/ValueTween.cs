namespace Engine;

/// <summary>A tween between two values of one kind. With a curve that overshoots it goes beyond both.</summary>
public abstract class ValueTween<T> : Tween
{
    public T From = default!, To = default!;

    /// <summary>What the tween changes, as it is now.</summary>
    protected abstract T Value { get; set; }

    protected abstract T Mix(T from, T to, float factor);

    protected sealed override void Apply(float factor, bool finished) => Value = Mix(From, To, factor);

    /// <summary>Leads from the present value to another one, with the object's own tween if it has one.</summary>
    private protected static TTween Begin<TTween>(SceneObject item, float seconds, T to) where TTween : ValueTween<T>, new()
    {
        var tween = item.Get<TTween>() ?? item.Add<TTween>();
        (tween.From, tween.To, tween.Duration, tween.Delay) = (tween.Value, to, seconds, 0);
        tween.Forward();
        tween.Reset();
        return tween;
    }
}
