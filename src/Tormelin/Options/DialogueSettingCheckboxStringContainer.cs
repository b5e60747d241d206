namespace Tormelin;

/// <summary>The choice of a locale, which takes effect at the next start.</summary>
public sealed class DialogueSettingCheckboxStringContainer : DialogueSettingCheckboxContainerBase
{
    public UiLabel? LabelRestart;

    private bool isLoading;

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        string chosen = facade.SettingManager.GetValue(SettingItem) as string ?? "";
        isLoading = true;
        foreach (var item in Object.GetAllBelow<DialogueSettingCheckboxItem>(inactive: true))
        {
            item.Load(facade);
            // Until the player chooses, the game speaks the computer's language.
            item.Toggle.Value = chosen.Length > 0 ? item.StringValue == chosen : IsSpoken(item);
            if (item.Toggle.Value)
                ShowHint(item);
        }

        isLoading = false;
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    public override void OnActiveItemChanged(DialogueSettingCheckboxItem item)
    {
        if (isLoading)
            return;

        Facade.SettingManager.SetValue(SettingItem, item.StringValue);
        ShowHint(item);
    }

    private bool IsSpoken(DialogueSettingCheckboxItem item) => item.StringValue[..2] == Facade.I18nManager.Language;

    private void ShowHint(DialogueSettingCheckboxItem item) => LabelRestart?.Text = IsSpoken(item) ? "" : item.RestartMessage;
}
