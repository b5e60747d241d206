namespace Engine;

/// <summary>Shows objects as long as a value is true.</summary>
public sealed class DataActive : DataScript
{
    public DataBinding From = new();

    public SceneObject[] Objects = [];

    /// <summary>Shows them as long as it is false.</summary>
    public bool Not;

    protected override void OnDataChanged()
    {
        bool on = From.As<bool>() != Not;
        foreach (var item in Objects)
            item.SetActive(on);
    }
}
