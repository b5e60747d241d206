namespace Vorn.Scenic.Tests;

public sealed class OffersTest : WindowFixture
{
    /// <summary>Two things to pay with, each sold by an offer with a category of its own.</summary>
    [SetUp]
    public void FillTheShop() => JsonMapper.LoadList(Facade.DefinitionManager, new Dictionary<string, string>
    {
        ["3"] = """[{"i": 50, "P2": "coin", "P148": "coin"}, {"i": 51, "P2": "gem", "P148": "gem"}, {"i": 52, "P2": "luck"}]""",
        ["7"] = """[{"i": 60}, {"i": 61}]""",
        ["9"] = """[{"i": 70, "P30": 50}, {"i": 71, "P30": 51}, {"i": 72, "P30": 52}]""",
        ["14"] = """[{"i": 80, "f": "OfferShop", "P12": 50, "P13": 3, "P46": [60]}, {"i": 81, "f": "OfferShop", "P12": 51, "P46": [61]}]""",
    });

    [TestCase(7, 1f, 1, OfferState.OK, "exchange", "7/10 for 5")]
    [TestCase(7, 1f, 1, OfferState.NoRequirements, "lacking", "7/10 for amount_special")]
    [TestCase(6, 0.5f, 3, OfferState.OK, "exchange", "6/10 for 5", TestName = "Half an offer is rounded down")]
    [TestCase(5, 0.5f, 3, OfferState.OK, "lacking", "5/10 for amount_special")]
    [TestCase(12, 1f, 1, OfferState.OK, "enough", "12/10 for amount_special")]
    public void ALineOfAPriceOffersExactlyWhatIsMissing(int stock, float share, int count, OfferState state, string shown, string text)
    {
        WriteBlueprint("UI/price", """
            <object><UiPanel/><WidgetWindow/><DialogueSimple/>
              <object name="line">
                <DialogueChargeInvoiceContainer InvoiceStates="NO_EXCHANGE, EXCHANGE, OK" InvoiceStateItems="@lacking, @exchange, @enough"/>
                <object name="lacking"/><object name="exchange"><ButtonCustomEvent/></object><object name="enough"/>
                <object name="text"><UiLabel Alpha="0" Width="1" Height="1"/>
                  <WidgetLabel I18nTag="{amount}/{amount_max} for {amount_special}"/></object>
              </object></object>
            """);
        Open("price");
        var line = FindWindow("price")!.GetBelow<DialogueChargeInvoiceContainer>()!;
        var exchange = Offer(80, Invoice(71, 0, 5));
        (exchange.OfferShare, exchange.OfferCount, exchange.State) = (share, (ushort)count, state);
        line.SetCustomOfferItems([exchange]);
        line.SetChargeInvoice(Invoice(70, stock, 10));
        line.Load(Facade);

        Assert.That(line.Object.Children.Where(child => child.ActiveSelf).Select(child => child.Name), Is.EqualTo([shown, "text"]));
        Assert.That(line.Object.GetBelow<UiLabel>()!.Text, Is.EqualTo(text));
        Assert.That(line.Object.GetBelow<ButtonCustomEvent>(inactive: true)!.ObjectParameter,
            shown == "exchange" ? Is.SameAs(exchange) : Is.Null);
    }

    [TestCase(30, 50, 61u)]
    [TestCase(50, 50, 60u)]
    public void WhoLacksSomethingIsLedToWhereMostOfItIsSold(int coins, int gems, uint category)
    {
        for (int i = 0; i < 2; i++)
        {
            var (prompt, window) = OpenLacking(Invoice(70, 10, coins + 10), Invoice(71, 5, 5 + gems), Invoice(71, 9, 9));
            var rows = window.GetBelow<UIRepositionGrid>()!.Object.Children;
            Assert.That(rows.Select(row => $"{row.Name} {row.Get<DialogueBase>()!.I18nPlaceholders["amount"]}"),
                Is.EqualTo([$"001 {coins}", $"002 {gems}"]));
            Assert.That(window.GetBelow<ButtonCustomEvent>()!.ObjectParameter, Is.SameAs(Facade.DefinitionManager.Categories[category]));
            prompt.Dispose();
        }
    }

    [Test]
    public void WhoLacksWhatNobodySellsIsLedNowhere() =>
        Assert.That(OpenLacking(Invoice(72, 0, 1)).Window.GetBelow<ButtonCustomEvent>(inactive: true)!.Object.ActiveSelf, Is.False);

    private (ScenicPromptChargeDeficienciesViewComponent Prompt, SceneObject Window) OpenLacking(params ChargeInvoice[] invoices)
    {
        WriteBlueprint("UI/lacking", """
            <object><UiPanel/><WidgetWindow/>
              <DialoguePromptChargeDeficiencies ItemsGrid="@grid#UIRepositionGrid" ItemBlueprint="@grid/row"/>
              <object name="grid"><UIRepositionGrid/><object name="row"><DialoguePromptAmountContainer/></object></object>
              <object name="go"><ButtonCustomEvent OnClickEvent="SelectCategory"/></object></object>
            """);
        var prompt = new ScenicPromptChargeDeficienciesViewComponent(Facade, "lacking", "", Offer(80, invoices));
        prompt.Load();
        StepUntil(() => FindWindow("lacking")?.Active == true);
        return (prompt, FindWindow("lacking")!);
    }

    private ChargeInvoice Invoice(uint charge, long stock, long fee) =>
        new(Facade.DefinitionManager.Charges[charge]!, stock) { TotalFeeAmount = fee };

    private OfferItem Offer(uint definition, params ChargeInvoice[] invoices)
    {
        var offer = new OfferItem { Invoices = invoices };
        offer.SetDefinition(Facade.DefinitionManager.Offers[definition]!);
        return offer;
    }
}
