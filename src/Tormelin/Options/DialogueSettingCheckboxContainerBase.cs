namespace Tormelin;

/// <summary>Choices for a setting, of which one is on.</summary>
public abstract class DialogueSettingCheckboxContainerBase : DialogueBase
{
    public Setting SettingItem;

    public abstract void OnActiveItemChanged(DialogueSettingCheckboxItem item);
}
