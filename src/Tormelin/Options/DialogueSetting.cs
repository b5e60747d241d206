namespace Tormelin;

/// <summary>The options: seven pages, of which one is shown.</summary>
public sealed class DialogueSetting : DialogueBase
{
    public SceneObject? WindowOverview, WindowCodeInput, WindowCodeInputWaiting, WindowCodeInputFailed, WindowSupportOptions,
        WindowBackupOptions, WindowImprint;

    /// <summary>Shown only in the editions that need them.</summary>
    public SceneObject[] ObjectsSetupImprint = [];

    private SceneObject?[] windows = [];

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        windows =
        [
            WindowOverview, WindowCodeInput, WindowCodeInputWaiting, WindowCodeInputFailed, WindowSupportOptions, WindowBackupOptions,
            WindowImprint,
        ];
        Object.GetAllBelow<DialogueSettingToggleContainer>(inactive: true).ForEach(container => container.Load(facade));
        Object.GetAllBelow<DialogueSettingCheckboxContainerBase>(inactive: true).ForEach(container => container.Load(facade));
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    public void Setup(ScenicPopupSettingViewComponent.Setup setup)
    {
        foreach (var item in ObjectsSetupImprint)
            ScenicUIHelper.SetActive(item, setup.UseImprint);
        foreach (var button in WindowOverview!.GetAllBelow<ButtonCustomEvent>(inactive: true))
        {
            if (setup.DisableGoogleLogin && button.StringParameter == "LoginGooglePlus")
            {
                // Its condition would show it again.
                button.Object.Get<ConditionSetting>()?.Children = [];
                ScenicUIHelper.SetActive(button.Object, false);
            }
        }
    }

    public void DisplayOverview() => ActivateSingleWindow(WindowOverview);

    public void DisplayCodeInput() => ActivateSingleWindow(WindowCodeInput);

    public void DisplayCodeInputWaiting() => ActivateSingleWindow(WindowCodeInputWaiting);

    public void DisplayCodeInputFailed() => ActivateSingleWindow(WindowCodeInputFailed);

    public void DisplaySupportOptions() => ActivateSingleWindow(WindowSupportOptions);

    public void DisplayBackupOptions() => ActivateSingleWindow(WindowBackupOptions);

    public void DisplayImprint() => ActivateSingleWindow(WindowImprint);

    protected override void OnCreate()
    {
        foreach (var field in Object.GetAllBelow<UiInput>(inactive: true))
            field.Submitted.Add(() => OnEvent(new(ViewEventAction.SelectItem, ObjectParameter: field.Text)));
    }

    private void ActivateSingleWindow(SceneObject? shown)
    {
        foreach (var window in windows)
            window?.SetActive(window == shown);
        foreach (var field in shown?.GetAllBelow<UiInput>(inactive: true) ?? [])
            field.Text = "";
        foreach (var list in shown?.GetAllBelow<UiScrollView>(inactive: true) ?? [])
            list.ResetPosition();
    }
}
