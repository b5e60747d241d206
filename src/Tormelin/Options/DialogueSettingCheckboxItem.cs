namespace Tormelin;

/// <summary>One choice of the <see cref="DialogueSettingCheckboxContainerBase"/> above; its switch is on the same object.</summary>
public sealed class DialogueSettingCheckboxItem : DialogueBase
{
    public string StringValue = "";

    /// <summary>In the language that the choice stands for.</summary>
    public string RestartMessage = "";

    public UiToggle Toggle => GetProcessor<UiToggle>();

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    protected override void OnCreate() => Toggle.Changed.Add(() =>
    {
        if (Toggle.Value)
            Object.GetAbove<DialogueSettingCheckboxContainerBase>(inactive: true)?.OnActiveItemChanged(this);
    });
}
