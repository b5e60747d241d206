namespace Vorn.Scenic;

/// <summary>
/// Writes a text of the catalogue, with the values of its dialogue, into the label beside it. In the text, "[nb]words[/nb]"
/// stay on one line, and "[c1]words[/c1]" to "[c3]" have a colour.
/// </summary>
public partial class WidgetLabel : RefreshableBase
{
    /// <summary>The tag of a text, or the text itself if the catalogue has no such tag. Empty, the label keeps what stands in it.</summary>
    public string I18nTag = "";

    public LettercaseMode Lettercase;

    /// <summary>The colours of parts that are marked in a text: good, bad, and worth a look.</summary>
    public Color32 BCodeColorFirstRGB = new(0x4E, 0x86, 0x1F), BCodeColorSecondRGB = new(0xDD, 0x39, 0x34),
        BCodeColorThirdRGB = new(0x2B, 0x7C, 0xC0);

    /// <summary>Without one the label beside it.</summary>
    public UiLabel? TargetLabel;

    /// <summary>Values of this label alone; those of the dialogue win.</summary>
    public I18nPlaceholders LocalI18nPlaceholders { get; } = [];

    public void AppendPlaceholders(I18nPlaceholders placeholders) => LocalI18nPlaceholders.AddRange(placeholders);

    public override void Refresh() => UpdateLabelContent();

    /// <summary>Writes the text anew, with the values of now.</summary>
    public void UpdateLabelContent()
    {
        TargetLabel ??= Object.Get<UiLabel>();
        if (I18nTag.Length == 0 || TargetLabel is not { } label || ParentContent is not { HasFacade: true } dialogue)
            return;

        var placeholders = LocalI18nPlaceholders.Count == 0
            ? dialogue.I18nPlaceholders
            : new I18nPlaceholders(LocalI18nPlaceholders, dialogue.I18nPlaceholders);
        string text = Decorate(dialogue.Facade.I18nManager.GetFormatted(I18nTag, placeholders));
        if (label.Text == text)
            return;

        label.Text = text;
        ScenicUIHelper.NotifyStateChanged(Object);
    }

    protected override void OnEnable() => UpdateLabelContent();

    protected override void OnPreloadComplete()
    {
        UpdateLabelContent();
        InitialTimer();
    }

    protected override void OnUpdate()
    {
        if (CheckTimer())
            UpdateLabelContent();
    }
}
