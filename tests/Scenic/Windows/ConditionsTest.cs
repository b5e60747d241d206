namespace Vorn.Scenic.Tests;

public sealed class ConditionsTest : WindowFixture
{
    [TestCase("""<ConditionIntegerComparer PropertyName="text" Comparison="GreaterEqual" CompareValue="12"/>""", true)]
    [TestCase("""<ConditionIntegerComparer PropertyName="half" Comparison="GreaterEqual" CompareValue="12"/>""", false)]
    [TestCase("""<ConditionIntegerComparer PropertyName="none" Comparison="Lesser" CompareValue="12"/>""", false)]
    [TestCase("""<ConditionIntegerComparer PropertyName="number" Comparison="Greater" ComparePropertyName="none"/>""", true)]
    [TestCase("""<ConditionPlaceholder PropertyName="number" Comparison="IsEmpty"/>""", true)]
    [TestCase("""<ConditionPlaceholder PropertyName="text" Comparison="IsNotEmpty"/>""", true)]
    [TestCase("""<ConditionPlaceholder PropertyName="none"/>""", false)]
    [TestCase("""<ConditionPlaceholder/>""", true)]
    [TestCase("""<ConditionGrid Grid="@grid#UIRepositionGrid" ChildCountMin="1"/>""", true)]
    [TestCase("""<ConditionGrid Grid="@grid#UIRepositionGrid"/>""", false)]
    [TestCase("""<ConditionToggleValue Comparison="Lesser"/>""", true)]
    [TestCase("""<ConditionRuntimePlatform Platforms="linux, windows, macos"/>""", true)]
    [TestCase("""<ConditionMediator Mediator="BakeryMediator"/>""", false)]
    [TestCase("""<ConditionRequirements/>""", true)]
    public void ShowsItsObject(string condition, bool shown)
    {
        OpenWith($"""<object name="it">{condition}</object><object name="grid"><UIRepositionGrid/><object/></object>""");
        Assert.That(FindWindow("test")!.FindBelow("it", inactive: true)!.ActiveSelf, Is.EqualTo(shown));
    }

    [Test]
    public void ALinkerWaitsForAllAndDecidesForAll()
    {
        OpenWith("""
            <ConditionLinker CheckLinkType="RequireAny"/>
            <object name="a"><ConditionPlaceholder PropertyName="text" ParentConditionLinker="@#ConditionLinker"/></object>
            <object name="b" active="false"><ConditionPlaceholder PropertyName="none" ParentConditionLinker="@#ConditionLinker"/></object>
            """);
        Assert.That(FindWindow("test")!.FindBelow("b", inactive: true)!.Active);
    }

    [Test]
    public void ThingsEndAfterTheirTime()
    {
        var item = new SceneObject("reward");
        int told = 0;
        var end = item.Add<ConditionTimedDestruction>();
        end.StartManually(0.5f, destruct: true, _ => told++);
        Step(23);
        Assert.That((told, item.Exists), Is.EqualTo((0, true)));
        Step(3);
        Assert.That((told, item.Exists), Is.EqualTo((1, false)));
    }

    private void OpenWith(string content)
    {
        WriteBlueprint("UI/test", $"<object><UiPanel/><WidgetWindow/><DialogueSimple/>{content}</object>");
        Facade.View = Mvc.View;
        var window = new ScenicUISimpleViewComponent(Facade, "test",
            new() { I18NPlaceholders = new() { { "text", "12" }, { "half", "12.5" }, { "number", 12L } } });
        window.Load();
        StepUntil(() => FindWindow("test")?.Active == true);
    }
}
