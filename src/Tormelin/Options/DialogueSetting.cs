namespace Tormelin;

/// <summary>The options: seven pages, of which one is shown.</summary>
public sealed class DialogueSetting : DialoguePanelsBase
{
    public SceneObject? WindowOverview, WindowCodeInput, WindowCodeInputWaiting, WindowCodeInputFailed, WindowSupportOptions,
        WindowBackupOptions, WindowImprint;

    /// <summary>Shown only in the editions that need them.</summary>
    public SceneObject[] ObjectsSetupImprint = [];

    protected override SceneObject?[] Panels =>
    [
        WindowOverview, WindowCodeInput, WindowCodeInputWaiting, WindowCodeInputFailed, WindowSupportOptions, WindowBackupOptions,
        WindowImprint,
    ];

    public override void Load(ScenicViewProxy facade)
    {
        Object.GetAllBelow<DialogueSettingToggleContainer>(inactive: true).ForEach(container => container.Load(facade));
        Object.GetAllBelow<DialogueSettingCheckboxContainerBase>(inactive: true).ForEach(container => container.Load(facade));
        base.Load(facade);
    }

    public void Setup(ScenicPopupSettingViewComponent.Setup setup)
    {
        foreach (var item in ObjectsSetupImprint)
            ScenicUIHelper.SetActive(item, setup.UseImprint);
        foreach (var row in WindowOverview!.GetAllBelow<ConditionRuntimePlatform>(inactive: true))
        {
            // No edition signs in to the cloud of this phone, so the row is never shown.
            if (row.Platforms.Contains("ios") && row.Object.Name == "45_display_login_apple_cloud")
            {
                row.Children = [];
                ScenicUIHelper.SetActive(row.Object, false);
            }
        }

        foreach (var button in WindowOverview.GetAllBelow<ButtonCustomEvent>(inactive: true))
        {
            if (setup.DisableGoogleLogin && button.StringParameter == "LoginGooglePlus")
            {
                // The button's condition would show it again.
                button.Object.Get<ConditionSetting>()?.Children = [];
                ScenicUIHelper.SetActive(button.Object, false);
            }
        }
    }

    public void DisplayOverview() => Show(WindowOverview);

    public void DisplayCodeInput() => Show(WindowCodeInput);

    public void DisplayCodeInputWaiting() => Show(WindowCodeInputWaiting);

    public void DisplayCodeInputFailed() => Show(WindowCodeInputFailed);

    public void DisplaySupportOptions() => Show(WindowSupportOptions);

    public void DisplayBackupOptions() => Show(WindowBackupOptions);

    public void DisplayImprint() => Show(WindowImprint);

    protected override void OnCreate()
    {
        foreach (var field in Object.GetAllBelow<UiInput>(inactive: true))
            field.Submitted.Add(() => OnEvent(new(ViewEventAction.SelectItem, ObjectParameter: field.Text)));
    }

    protected override void Show(SceneObject? shown)
    {
        base.Show(shown);
        foreach (var field in shown?.GetAllBelow<UiInput>(inactive: true) ?? [])
            (field.Text, UiInput.Focused) = ("", field);
        foreach (var list in shown?.GetAllBelow<UiScrollView>(inactive: true) ?? [])
            list.ResetPosition();
    }
}
