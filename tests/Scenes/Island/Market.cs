/*
 * Shows the offers of one tab at a time and takes their price from the purse. Open creates the
 * window, gives it the purse and selects a tab; Select then throws away the old cells and fills
 * the grid anew from Offer.Tabs. Each cell's button carries its own offer to Buy, which checks the
 * balance before it takes anything. The window stays open after a purchase, until Close destroys
 * it.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace Tormelin.Scenes;

/// <summary>The window of the market. What the player buys is paid from the purse; Escape and the red button close it.</summary>
internal sealed class Market : SceneScript
{
    // Of a photo's longer side.
    private const float PhotoSize = 60;

    private UiSprite[] tabs = [];
    private SceneObject grid = null!;
    private Purse? purse;

    /// <param name="purse">Without one, everything can be had.</param>
    public static Market Open(Purse? purse = null)
    {
        // Select needs the tabs and the grid that OnCreate finds, so the script has to be added
        // before a tab is chosen.
        var market = Blueprint.Create("Samples/shop", UiRoot.Current!.Object).Add<Market>();
        market.purse = purse;
        market.Select(1);
        AudioPlayer.Current?.Play("ui_open");
        return market;
    }

    /// <summary>Opens a tab.</summary>
    public void Select(int chosen)
    {
        // The index has to be one of Offer.Tabs, for it picks both the tab to highlight and the
        // row of offers.
        for (int i = 0; i < tabs.Length; i++)
        {
            bool open = i == chosen;
            (tabs[i].SpriteName, tabs[i].Height) = open ? ("tab-selected", 21.8f) : ("tab", 21.4f);
            tabs[i].Object.GetBelow<UiLabel>()!.Style = open ? "body" : "number";
            // The open one lies over the edge of the page.
            foreach (var widget in tabs[i].Object.GetAllBelow<UiWidget>())
                widget.Depth = open ? 1 : 0;
        }
        // The children are listed first, because destroying them may change the collection that is
        // being walked.
        foreach (var old in grid.Children.ToList())
            old.Destroy();
        foreach (var offer in Offer.Tabs[chosen])
            Add(offer);
        grid.GetAbove<UiScrollView>()!.ResetPosition();
    }

    public void Close()
    {
        AudioPlayer.Current?.Play("ui_close");
        Object.Destroy();
    }

    protected override void OnCreate()
    {
        // The window needs an object for each entry of Offer.Tabs, named "tab0" to "tab4" for the
        // present five; a further entry without its object fails here.
        tabs = [.. Enumerable.Range(0, Offer.Tabs.Length).Select(i => Object.FindBelow($"tab{i}", inactive: false)!.Get<UiSprite>()!)];
        for (int i = 0; i < tabs.Length; i++)
        {
            // The handler needs a copy: it would otherwise see the loop's own variable, which
            // stands at tabs.Length by the time of a click.
            int tab = i;
            tabs[i].Object.Get<UiButton>()!.Clicked.Add(() =>
            {
                AudioPlayer.Current?.Play("ui_page");
                Select(tab);
            });
        }
        grid = Object.FindBelow("grid", inactive: false)!;
        Object.FindBelow("close", inactive: false)!.Get<UiButton>()!.Clicked.Add(Close);
    }

    protected override void OnUpdate()
    {
        if (Input.KeyPressed(Keys.Escape))
            Close();
    }

    private void Add(Offer offer)
    {
        var cell = Blueprint.Create("Samples/offer", grid);
        cell.FindBelow("name", inactive: true)!.Get<UiLabel>()!.Text = offer.Name;
        cell.FindBelow("good", inactive: true)!.FindBelow("icon", inactive: true)!.Get<UiSprite>()!.SpriteName = offer.Good;
        cell.FindBelow("good", inactive: true)!.GetBelow<UiLabel>()!.Text = offer.Time;
        cell.FindBelow("new", inactive: true)!.SetActive(offer.IsNew);
        cell.FindBelow("rays", inactive: true)!.SetActive(offer.IsNew);
        ShowPicture(cell, offer.Picture);

        bool isLocked = offer.Currency == "star";
        var buy = cell.FindBelow("buy", inactive: true)!;
        // The currency stays in braces within the text: the Bakery reads "{coin} 1,200", the Cider
        // Press "{star} Level 20".
        buy.GetBelow<UiLabel>()!.Text =
            string.Create(CultureInfo.InvariantCulture, $"{{{offer.Currency}}} {(isLocked ? "Level " : "")}{offer.Price:N0}");
        if (offer.Currency == "gem")
            buy.Get<UiSprite>()!.SpriteName = "button-blue";
        var button = buy.Get<UiButton>()!;
        button.Interactable = !isLocked;
        button.Clicked.Add(() => Buy(offer));
        if (!isLocked)
            return;
        cell.Get<UiSprite>()!.SpriteName = "cell-disabled";
        cell.FindBelow("lock", inactive: true)!.SetActive(true);
        // Both are dimmed, as ShowPicture uses one or the other depending on the offer.
        foreach (string picture in (string[])["picture", "photo"])
            cell.FindBelow(picture, inactive: true)!.Get<UiWidget>()!.Alpha = 0.45f;
    }

    private static void ShowPicture(SceneObject cell, string name)
    {
        // "bakery" is the name of a sprite, while "cottage01_level1" leads to the thumbnail of a
        // tile object.
        if (!name.Contains("_level", StringComparison.Ordinal))
        {
            cell.FindBelow("picture", inactive: true)!.Get<UiSprite>()!.SpriteName = name;
            return;
        }
        var photo = cell.FindBelow("photo", inactive: true)!;
        var widget = photo.Get<UiTexture>()!;
        var texture = Assets.Get<Texture>($"Tiles/Objects/{name}_thumbnail");
        // Scales the longer side to 60 and keeps the proportions: 200 x 100 becomes 60 x 30.
        var size = new Vector2(texture.Width, texture.Height) * (PhotoSize / Math.Max(texture.Width, texture.Height));
        (widget.Texture, widget.Width, widget.Height) = (texture, size.X, size.Y);
        photo.SetActive(true);
    }

    private void Buy(Offer offer)
    {
        if (offer.Currency == "coin" && purse != null)
        {
            // A balance equal to the price is enough; a smaller one leaves the purse untouched.
            if (purse.Amount < offer.Price)
            {
                AudioPlayer.Current?.Play("ui_error");
                return;
            }
            purse.Add(-offer.Price);
        }
        AudioPlayer.Current?.Play("stall_bought");
    }
}
