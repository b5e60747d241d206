/*
 * Loads the HUD window named by a repository item and funnels the clicks of its buttons through
 * one handler into calls on the mediator. Load starts the work. OnLoadComplete then subscribes the
 * buttons, gives the sprites their content, looks up the quest processor and reports to the
 * mediator. Quest updates reach the window only from then on. Dispose takes the handler off the
 * buttons again.
 */
namespace Tormelin;

/// <summary>Drives one window at the edges of the screen and turns its buttons into requests.</summary>
/// <param name="homepageUrl">For a web button without an address of its own.</param>
public sealed class ScenicHudMainViewComponent(ScenicHudMainMediator parentMediator, RepositoryItem hudItem, string homepageUrl)
    : ScenicUIViewComponentBase(parentMediator.Facade)
{
    /// <summary>
    /// Null until the window has loaded. A quest update that comes earlier is dropped, not kept for
    /// later.
    /// </summary>
    private IScenicQuestStateProcessor? questStateProcessor;

    public void Load() => Load("UI/" + hudItem.Definition.Asset);

    public void UpdateQuests(QuestItem questItem, QuestViewState previousViewState) =>
        questStateProcessor?.SetQuestState(questItem, previousViewState);

    public void EventCallback(HudEvent hudEvent, string[] parameters)
    {
        // A button without parameters counts as one with an empty text, so the calls below get no
        // null as their first argument.
        string first = parameters.FirstOrDefault() ?? "";
        switch (hudEvent)
        {
            case HudEvent.OpenShopPopup:
                parentMediator.OpenShop(first, null);
                break;
            case HudEvent.OpenQuestBook:
                parentMediator.OpenQuestBook(first);
                questStateProcessor?.ResetState();
                break;
            case HudEvent.OpenShopPopupCategory:
                // Unlike OpenShopPopup, which passes null, a missing category becomes an empty
                // text here: the single parameter "a" leads to OpenShop("a", "").
                parentMediator.OpenShop(first, parameters.ElementAtOrDefault(1) ?? "");
                break;
            case HudEvent.OpenOptions:
                parentMediator.OpenOptions(first);
                break;
            case HudEvent.OpenInventory:
                parentMediator.OpenInventory(parameters);
                break;
            case HudEvent.OpenWeb:
                parentMediator.OpenWeb(first.Length > 0 ? first : homepageUrl);
                break;
            case HudEvent.OpenHelp:
                parentMediator.OpenHelp();
                break;
            case HudEvent.ActionSave:
                parentMediator.ForceSave();
                break;
        }
    }

    protected override void OnLoadComplete()
    {
        base.OnLoadComplete();
        Window.Content.Load(Facade);
        var root = Window.Container!.Object;
        // Hidden buttons are included, so that one shown later already answers. Dispose has to
        // search in the same way to find them all again.
        foreach (var button in root.GetAllBelow<ButtonHudEvent>(inactive: true))
            button.EventCallbacks += EventCallback;
        foreach (var sprite in root.GetAllBelow<WidgetMultiSprite>(inactive: true))
            sprite.SetContent(Facade.ItemManager);
        questStateProcessor = Window.FindProcessor<IScenicQuestStateProcessor>();
        // Comes last, because the mediator may answer with UpdateQuests, which needs the processor
        // found just before.
        parentMediator.OnViewComponentReady(this);
    }

    /// <summary>Behind it there is nothing that one could go back to.</summary>
    protected override bool HandleBackEvent()
    {
        parentMediator.CloseApplication();
        return true;
    }

    protected override void Dispose(bool disposing)
    {
        // Without a loaded window the search gives null, and the empty list lets the loop pass.
        foreach (var button in WindowElement?.Container?.Object.GetAllBelow<ButtonHudEvent>(inactive: true) ?? [])
            button.EventCallbacks -= EventCallback;
        base.Dispose(disposing);
    }
}
