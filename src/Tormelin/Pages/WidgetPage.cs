namespace Tormelin;

/// <summary>Fills the column beside it with the lines of a <see cref="GamePage"/>.</summary>
public sealed class WidgetPage : RefreshableBase
{
    /// <summary>Such as "imprint". Without one it shows the page whose address is the dialogue's value "page".</summary>
    public string Page = "";

    /// <summary>Labels to copy for each kind of line.</summary>
    public SceneObject? Heading, Paragraph, Entry;

    /// <summary>Get a picture and a face that suit the page.</summary>
    public UiSprite? Emblem, Author;

    protected override void OnPreloadComplete()
    {
        var dialogue = ParentContent!;
        string address = Page.Length > 0 ? $"pages/{dialogue.Facade.I18nManager.Language}/{Page}" : $"{dialogue.I18nPlaceholders["page"]}";
        Object.DestroyAllChildren();
        if (GamePage.Load(address) is not { } page)
            return;

        Emblem?.SpriteName = page.Name switch { "news" => "newspaper", "privacy" => "shield", "support" => "chat", _ => "help" };
        Author?.SpriteName = page.Name switch { "news" => "quest_nico", "support" => "quest_ottokar", _ => "quest_bertolin" };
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
