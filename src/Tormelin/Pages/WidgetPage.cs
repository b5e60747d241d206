namespace Tormelin;

/// <summary>Fills the column beside it, or its <see cref="Places"/>, with the lines of a <see cref="GamePage"/>.</summary>
public sealed class WidgetPage : RefreshableBase
{
    /// <summary>Such as "imprint". Without one it shows the page whose address is the dialogue's value "page".</summary>
    public string Page = "";

    /// <summary>Labels to copy for each kind of line.</summary>
    public SceneObject? Heading, Paragraph, Entry;

    /// <summary>Get a picture and a face that suit the page.</summary>
    public UiSprite? Emblem, Author;

    /// <summary>For a page with a layout of its own: a label for each line.</summary>
    public UiLabel[] Places = [];

    protected override void OnPreloadComplete()
    {
        var dialogue = ParentContent!;
        string address = Page.Length > 0 ? $"pages/{dialogue.Facade.I18nManager.Language}/{Page}" : $"{dialogue.I18nPlaceholders["page"]}";
        if (GamePage.Load(address) is not { } page)
            return;

        if (Places.Length == 0)
            FillColumn(page);
        foreach (var (place, line) in Places.Zip(page.Lines))
            place.Text = line.TrimStart('#', ' ');
    }

    private void FillColumn(GamePage page)
    {
        Object.DestroyAllChildren();
        Emblem?.SpriteName = page.Name switch { "privacy" => "shield", "support" => "chat", _ => "help" };
        Author?.SpriteName = page.Name == "support" ? "quest_ottokar" : "quest_bertolin";
        foreach (string line in page.Lines)
        {
            var (template, text) = line switch
            {
                ['#', ..] => (Heading, line.TrimStart('#', ' ')),
                ['-', ' ', ..] => (Entry, line[2..]),
                _ => (Paragraph, line),
            };
            ScenicUIHelper.CreateChild(Object, template).GetBelow<UiLabel>(inactive: true)!.Text = text;
        }

        Object.Get<UIRepositionGrid>()!.Reposition(() => Object.GetAbove<UiScrollView>(inactive: true)?.ResetPosition());
    }
}
