using System.Reflection;

namespace Engine;

/// <summary>Follows the values of all its public fields of type <see cref="DataBinding"/>.</summary>
public abstract class DataScript : SceneScript
{
    private IEnumerable<DataBinding> Bindings =>
        GetType().GetFields(BindingFlags.Instance | BindingFlags.Public).Select(source => source.GetValue(this)).OfType<DataBinding>();

    protected override void OnCreate()
    {
        foreach (var binding in Bindings)
            binding.Attach(this, OnDataChanged);
        OnDataChanged();
    }

    protected override void OnDestroy()
    {
        foreach (var binding in Bindings)
            binding.Detach();
    }

    /// <summary>Once at the beginning, then with every change.</summary>
    protected abstract void OnDataChanged();
}
