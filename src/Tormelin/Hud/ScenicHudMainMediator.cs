using System.Globalization;
using Common.Logging;

namespace Tormelin;

/// <summary>
/// Shows the windows at the edges of the screen: each is a repository that the player owns, and named after its blueprint.
/// </summary>
/// <param name="hasCloudCopy">Whether a save can go to the cloud now.</param>
public sealed class ScenicHudMainMediator(
    Func<ScenicHudMainMediator, RepositoryItem, ScenicHudMainViewComponent> viewComponentDelegate, Func<bool> hasCloudCopy)
    : ScenicMediator<ScenicHudMainMediator>
{
    public const string EventCollectAll = "CollectAll";
    public const string CloudSaveStartedHint = "toast_google_saved_games_manual_saving";

    private readonly List<ScenicHudMainViewComponent> viewComponents = [];
    private int viewComponentsLoading;
    private bool isAskingToExit;

    public override void OnRegister() => View.RegisterObserver(this, [ViewStartedNotification.ID, QuestViewStateChangedNotification.ID]);

    public override void Load()
    {
        RepositoryItem[] windows =
            [.. Facade.ItemManager.Repositories.GetSnapshot().Where(item => item.Definition.Family == Family.RespositoryHud)];
        viewComponentsLoading = windows.Length;
        if (windows.Length == 0)
        {
            Log.Error("Hud", "The player owns no window for the edges of the screen.");
            OnLoadFinished();
        }

        foreach (var window in windows)
        {
            var viewComponent = viewComponentDelegate(this, window);
            viewComponents.Add(viewComponent);
            viewComponent.OnEvent += HandleCustomEvent;
            viewComponent.OnLoadFailedEvent += OnViewComponentReady;
            viewComponent.Load();
        }
    }

    public override void Unload()
    {
        viewComponents.ForEach(viewComponent => viewComponent.Dispose());
        viewComponents.Clear();
        base.Unload();
    }

    /// <summary>The last one ends the loading.</summary>
    public override void OnViewComponentReady(IScenicViewComponent viewComponent)
    {
        if (--viewComponentsLoading == 0)
            OnLoadFinished();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is ViewStartedNotification)
            viewComponents.ForEach(viewComponent => viewComponent.SetActive(true));
        else if (notification is QuestViewStateChangedNotification changed)
            viewComponents.ForEach(viewComponent => viewComponent.UpdateQuests(changed.QuestItem, changed.PreviousViewState));
    }

    public void HandleCustomEvent(object sender, ViewEventArguments arguments)
    {
        if (arguments.StringParameter == EventCollectAll)
        {
            CollectAll();
        }
        else
        {
            View.SendNotification(
                new ScenicDefaultCustomEventNotification { Event = arguments.Event, Parameter = arguments.StringParameter });
        }
    }

    /// <param name="categoryAsset">None for the overview.</param>
    public void OpenShop(string shopAsset, string? categoryAsset)
    {
        var definitions = Facade.DefinitionManager.Roots.Entries;
        View.SendNotification(new ScenicShopEventNotification
        {
            ShopDefinition = definitions.OfType<InherenceDefinition>()
                .FirstOrDefault(shop => shop.Family == Family.InherenceShop && shop.Asset == shopAsset),
            Event = categoryAsset == null ? ViewEventAction.SelectOverview : ViewEventAction.SelectCategory,
            ObjectParameters = categoryAsset == null
                ? []
                : [definitions.OfType<CategoryDefinition>().FirstOrDefault(category => category.Asset == categoryAsset)],
        });
    }

    public void OpenQuestBook(string asset) => View.SendNotification(new ScenicOpenQuestBookNotification { AssetName = asset });

    /// <param name="parameters">The last number among them is the definition of the store that is shown first.</param>
    public void OpenInventory(string[] parameters)
    {
        ViewCustomDataSet? data = null;
        foreach (string parameter in parameters)
        {
            if (uint.TryParse(parameter, CultureInfo.InvariantCulture, out uint id))
                data = new() { { "activeInventoryID", id } };
        }

        View.SendNotification(new ScenicInventoryEventNotification { Event = ViewEventAction.Open, Data = data });
    }

    public void OpenOptions(string asset) => View.SendNotification(new ScenicOpenPopupSettingNotification { Asset = "UI/" + asset });

    /// <summary>Opens nothing but pages of the game and of the web.</summary>
    public void OpenWeb(string address)
    {
        if (GamePage.Load(address) != null || (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https"))
            OpenWebView(address);
    }

    public void OpenHelp() => OpenWebView("");

    /// <summary>The first time the player is told that the game saves by itself.</summary>
    public void ForceSave()
    {
        if (Facade.SettingManager.GetValue(Setting.GoogleCloudSaveHintDisplayed) is true)
        {
            Save();
            return;
        }

        var texts = Facade.I18nManager;
        I18nPlaceholders values = new()
        {
            { "title", texts.GetText("popup_google_saved_games_manual_title") },
            { "message", texts.GetText("popup_google_saved_games_manual_info") },
            { "button_cancel", texts.GetText("ui_button_apply") },
        };
        var settings = new ScenicUISimpleViewComponent.Settings(null, values, HandleSaveHintAnswer, [new("icon_checked04")]);
        View.SendNotification(
            new ScenicOpenPromptNotification(new ScenicUISimpleViewComponent(Facade, "popup_prompt_generic_cancel_no_icon", settings)));
    }

    /// <summary>Only what waits for its harvest: to a broken building the same event would be a repair that nobody has paid.</summary>
    public void CollectAll()
    {
        if (Model.RequireProxy<PlayfieldProxy>().ActivePlayfield is not { } playfield)
            return;

        // A copy, since a harvest may put something else in the plant's place.
        foreach (var item in playfield.GetCompleteStock().OfType<TileObjectItem>().ToArray())
        {
            if (item.ViewState is TileObjectViewState.WaitForHarvestHalf or TileObjectViewState.WaitForHarvestFull)
            {
                Controller.ExecuteCommand(
                    new BehaviourFireEventRegisteredNotification { BehaviourActor = item, BehaviourTreeEvent = new ApplyEvent() });
            }
        }
    }

    /// <summary>Asks first, and only once: the key may be pressed again while the prompt is on its way.</summary>
    public void CloseApplication()
    {
        if (isAskingToExit)
            return;

        isAskingToExit = true;
        var prompt = new ScenicPromptSimpleViewComponent(Facade, "popup_prompt_exit_game", "Icons/exit_game", callback: HandleExitAnswer);
        prompt.OnLoadFailedEvent += _ => isAskingToExit = false;
        View.SendNotification(new ScenicOpenPromptNotification(prompt, this));
    }

    private void HandleExitAnswer(object? sender, ViewEventArguments answer)
    {
        isAskingToExit = false;
        if (answer.Event != ViewEventAction.Apply)
            return;

        Unload();
        Controller.ExecuteCommand(new ScenicViewShutdownInvokeNotification());
    }

    private void HandleSaveHintAnswer(object? sender, ViewEventArguments answer)
    {
        Facade.SettingManager.SetValue(Setting.GoogleCloudSaveHintDisplayed, true);
        Save();
    }

    private void Save()
    {
        if (hasCloudCopy())
        {
            Dialogs.ShowToast(Facade.I18nManager.GetText(CloudSaveStartedHint));
            Controller.ExecuteCommand(new ProgressSaveCloudNotification());
            return;
        }

        Controller.ExecuteCommand(new ProgressSaveNotification());
        string result = Model.RequireProxy<ProgressProxy>().IsUnsaved ? "failed" : "succeeded";
        Dialogs.ShowToast(Facade.I18nManager.GetText($"toast_google_saved_games_manual_{result}"));
    }

    private void OpenWebView(string address)
    {
        // Only the web view ends the wait that begins here; without one the player would wait for ever.
        if (!View.HasObserver(ScenicWebViewOpenAddressNotification.ID))
            return;

        Facade.WindowManager.AddPendingLoad(this);
        View.SendNotification(new ScenicWebViewOpenAddressNotification
        {
            Url = address,
            Sender = this,
            ClosedEvent = () => Facade.WindowManager.RemovePendingLoad(this),
        });
    }
}
