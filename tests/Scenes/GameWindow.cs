/*
 * Opens one window blueprint of the game with sample data, both as a page to look at and as a test
 * that it loads without an error. The fixture runs once for each name in All. Build puts together
 * the layers and services that a window needs and starts loading a SampleWindow; IsLoading tells
 * when that has finished, and Opens checks the result after the wait. Once the window is loaded,
 * OnLoadComplete fills in whatever parts this blueprint has.
 */
using Engine;
using Vorn.Model;
using Vorn.Scenic;

namespace Tormelin.Scenes;

/// <summary>
/// A window of the game as its mediator would open it, with made-up data: every blueprint "UI/popup_…" is a page of its own.
/// </summary>
[TestFixtureSource(nameof(All))]
public sealed class GameWindow(string asset) : TestScene
{
    /// <summary>
    /// Static, so that all windows share one set instead of building it anew each time.
    /// </summary>
    private static readonly DefinitionManager Definitions = ScenicBootstrap.DefinitionManager(0);
    private static readonly I18nManager Texts = ScenicBootstrap.I18nManager();

    /// <summary>
    /// Names come without UI/, as SampleWindow and the search for the clone want them. Blueprints
    /// ending in _loading are left out; Build hands one of them to the window manager for the wait.
    /// </summary>
    public static IEnumerable<string> All => Assets.Aliases<SceneObject>().Where(alias => alias.StartsWith("UI/popup_", StringComparison.Ordinal) && !alias.EndsWith("_loading", StringComparison.Ordinal)).Select(alias => alias["UI/".Length..]);

    /// <summary>A countdown writes its text a few times each second.</summary>
    protected override long AllowedBytes => 30_000;

    /// <summary>
    /// Both halves matter: the window may not be there yet, or it is there while the loading window
    /// has not gone.
    /// </summary>
    protected override bool IsLoading => SceneObject.Find($"{asset}(Clone)") == null || SceneObject.Find("popup_windowmanager_loading(Clone)") != null;

    [Test]
    public void Opens()
    {
        // The log is shared by the whole run, so errors of earlier tests would otherwise count
        // here.
        ErrorLog.Instance.Entries.Clear();
        using var backend = new HeadlessBackend();
        var loop = Open(backend);
        Load(loop);

        Assert.That(ErrorLog.Instance.Entries, Is.Empty);
        Assert.That(SceneObject.Find($"{asset}(Clone)"), Is.Not.Null);
        Assert.That(SceneObject.Find("popup_windowmanager_loading(Clone)"), Is.Null, "something in it never reports");
    }

    protected override void Build()
    {
        var root = Blueprint.Create("UI/root");
        WindowScene.AddGround(root);
        // The pool is given a script in the scene, which is the only use of the empty Loading.
        var pool = new ScenicStepperWorkerPool(root.Add<Loading>(), 0, 25);
        pool.Resume();
        var resources = new ScenicResourceManager(new ScenicLocalAssetBundleLoader(), pool);
        var facade = new ScenicViewProxy
        {
            DefinitionManager = Definitions,
            ItemManager = new ItemManager(Definitions),
            I18nManager = Texts,
            ResourceManager = resources,
            AudioManager = new ScenicSoundKitManager(),
            WindowManager = new ScenicWindowManager(resources, new ScenicInputHandler(), "UI/root", "UI/popup_windowmanager_loading"),
        };
        foreach (string layer in (string[])["popup_lower", "popup", "popup_upper", "popup_levelup", "special", "system"])
            facade.WindowManager.CreateAttachedElement(layer, parentName: null);
        // popup_prompt_x gives the message x; a name without that prefix is passed on whole.
        var window = new SampleWindow(facade, asset, asset.Replace("popup_prompt_", "", StringComparison.Ordinal));
        window.OnLoadFailedEvent += _ => throw new InvalidOperationException($"There is no window {asset}.");
        window.Load();
    }

    private sealed class Loading : SceneScript;

    private sealed class SampleWindow(ScenicViewProxy facade, string asset, string message) : ScenicPromptViewComponentBase(facade, asset, new()
    {
        { "title", "All windows closed?" },
        { "message", "The game saves by itself. If you like, it saves right now." },
        { "button", "Close" },
        { "button_apply", "Yes, please" },
        { "button_cancel", "Cancel" },
        { "name", "Bakery" },
    })
    {
        protected override void OnLoadComplete()
        {
            var offer = Sample();
            // The message doubles as the name of a picture; where the skin has none,
            // citizen_score_happy takes its place.
            if (WindowElement!.FindProcessor<IScenicPromptProcessor>() is { } picture)
                picture.SetIconAsset(UiSkin.Find(message) != null ? message : "citizen_score_happy");
            // Blueprints differ in the processors they have, so each of these may be null and is
            // then passed over.
            WindowElement.FindProcessor<IScenicPromptOfferProcessor>()?.SetOffer(offer, null);
            WindowElement.FindProcessor<IScenicPromptChargeDeficienciesProcessor>()?.SetChargeDeficiencies(offer.Invoices);
            WindowElement.FindProcessor<IScenicPromptDefinitionsProcessor>()?.SetDefinitions([offer.Definition]);
            if (WindowElement.FindProcessor<DialogueRootItemContainer>() is { } building)
                SetBuilding(building);
            // The data is set first, so that the base class finds it in place.
            base.OnLoadComplete();
        }

        private static void SetBuilding(DialogueRootItemContainer window)
        {
            var farm = new HarvestBuildingItem();
            farm.SetDefinition(Definitions.HarvestBuildings.Entries.First(building => building.Asset == "farm01" && building.BuildingLevel == 2));
            window.SetItem(farm, 1);
            window.I18nPlaceholders["timer_seconds"] = 228;
        }

        /// <summary>The citizens' wish with the most different things in it.</summary>
        private static OfferItem Sample()
        {
            // MaxBy gives null for an empty family, so this needs at least one offer in it.
            var definition = Definitions.Offers.GetEntriesByFamily(Family.OfferSupport).MaxBy(wish => wish.OfferChargeDefinitions.Length)!;
            var offer = new OfferItem
            {
                OfferCount = 1,
                OfferShare = 1,
                Invoices = [.. definition.OfferChargeDefinitions.Select(charge => new ChargeInvoice(charge, 0) { TotalFeeAmount = charge.GetFeeAmount(1, 1) })],
            };
            offer.SetDefinition(definition);
            return offer;
        }
    }
}
