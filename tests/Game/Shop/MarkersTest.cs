/*
 * Starts a headless game per test and checks which tutorial markers are lit, reading the scene
 * through Shown. The first test goes through the static conditions of TutorialCondition: it opens
 * a page by replaying its Steps, sets a section and, where there is one, a target, then unsets the
 * section. The second leaves those conditions alone and switches the markers of the main screen
 * one by one. The section is set after the page is open, so markers must follow a change while
 * their window stands.
 */
namespace Tormelin.Tests;

/// <summary>The tutorial's markers outside the shop.</summary>
public sealed class MarkersTest
{
    /// <summary>
    /// The page name up to the first "-" is the window to look in: "popup_info_crafting_idle-first"
    /// is found in window "popup_info_crafting_idle". A null target means the section alone must
    /// light the marker.
    /// </summary>
    [TestCase(UISection.InfoPopupConstructionBoostButton, "popup_info_construction", "rowhouse01")]
    [TestCase(UISection.InfoPopupProducingBoostButton, "popup_info_production", "rowhouse01")]
    [TestCase(UISection.InfoPopupUpgradeButton, "popup_info_main_building", "castle01")]
    [TestCase(UISection.CraftingPopupProduceButton, "popup_info_crafting_idle-first", "bakery01")]
    [TestCase(UISection.PromptDestructButton, "popup_prompt_destructing", "tree01")]
    [TestCase(UISection.PromptOfferBuyButton, "popup_prompt_purchase", "dawn_meadow")]
    [TestCase(UISection.PromptCertificateDeficiencyButton, "popup_prompt_deficiency_certificate", null)]
    [TestCase(UISection.QuestBookItem, QuestPages.Book, "quest one_warm_window")]
    public void AMarkerShowsOnlyForItsSectionAndItsTarget(UISection section, string page, string? target)
    {
        using var game = HeadlessGame.Start();
        TileObjectPages.Rich(game, level: 1).SetStock("flour", 20);
        Page.All.Single(candidate => candidate.Name == page).Steps(game);
        var window = game.Window(page.Split('-')[0]);
        TutorialCondition.SetSections(section);
        if (target != null)
        {
            Assert.That(Shown(game, window), Is.Empty);
            TutorialCondition.TargetDefinitionId = game.Definition<RootDefinition>(target).Id;
        }

        // Several markers may carry the same section, hence Distinct; a marker of another section
        // would still fail the comparison.
        Assert.That(Shown(game, window).Distinct(), Is.EqualTo([section]));
        TutorialCondition.UnsetSections(section);
        Assert.That(Shown(game, window), Is.Empty);
    }

    [Test]
    public void MarkersOfTheMainScreenAreSwitchedDirectly()
    {
        using var game = HeadlessGame.Start();
        var hud = game.Window("hud_base");
        var markers = hud.Object.GetAllBelow<TutorialCondition>(inactive: true);
        foreach (var section in new[]
            { UISection.ShopHudButton, UISection.QuestBookHudButton, UISection.NewsHudButton, UISection.MoveToolHudButton })
        {
            markers.ForEach(marker => marker.SetState(marker.Section == section));
            Assert.That(Shown(game, hud), Is.EqualTo([section]));
        }
    }

    /// <summary>
    /// Runs a tenth of a second first, so that markers can react to conditions just changed. A
    /// marker counts as shown when its first child is active, because the component itself stays in
    /// the scene while unlit.
    /// </summary>
    private static List<UISection> Shown(HeadlessGame game, WindowPart window)
    {
        game.Run(0.1);
        return [.. window.Object.GetAllBelow<TutorialCondition>().Where(marker => marker.Children[0].Active).Select(on => on.Section)];
    }
}
