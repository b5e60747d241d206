using System.Numerics;

namespace Vorn.Scenic.Tests;

public sealed class LayoutTest : WindowFixture
{
    [TestCase("Center", "Arrangement='HorizontalRight'", "-7,0 7,0", 54, 30)]
    [TestCase("BottomLeft", "Arrangement='HorizontalRight'", "20,5 34,15", 54, 30)]
    [TestCase("TopLeft", "Arrangement='VerticalDown'", "20,-5 -10,-29", 40, 44)]
    [TestCase("Top", "MaxPerLine='1'", "0,-5 -30,-29", 40, 44)]
    public void PackedChildrenTakeTheirOwnBoxes(string pivot, string options, string places, float width, float height)
    {
        // The second child's box lies beside its origin; what is hidden, empty or only scaled takes no room.
        var row = OpenWith($"""
            <UiSpace Pivot="{pivot}"/><UIRepositionGrid Packs="true" Space="4" {options}/>
            <object name="a" scale="1.5"><UiSpace Width="40" Height="10"/></object>
            <object active="false"><UiSpace Width="9" Height="9"/></object>
            <object><UiSpace/></object>
            <object name="b"><object at="10 0"><UiSpace Width="10" Height="30" Pivot="Left"/></object></object>
            """);
        var found = row.Children.Where(child => child.Name.Length > 0).Select(child => child.Transform.LocalPosition);
        Assert.That(string.Join(' ', found.Select(at => $"{at.X + 0},{at.Y + 0}")), Is.EqualTo(places));
        Assert.That((row.Get<UiSpace>()!.Width, row.Get<UiSpace>()!.Height), Is.EqualTo((width, height)));
    }

    [Test]
    public void AFrameGrowsWithItsColumnAndARowShrinksIntoItsRoom()
    {
        var frame = OpenWith("""
            <UiSpace Width="100"/>
            <object><UiSpace/><UIRepositionGrid Packs="true" Room="50" Frame="@it#UiSpace" FramePadding="8"/>
              <object name="cell"><UiSpace Width="40" Height="10"/></object></object>
            """);
        var cell = frame.FindBelow("cell", inactive: false)!.Get<UiSpace>()!;
        Assert.That((frame.Get<UiSpace>()!.Height, cell.Object.Parent!.Transform.LocalScale.X), Is.EqualTo((18f, 1f)));

        (cell.Width, cell.Height) = (100, 30);
        Step();
        Assert.That((frame.Get<UiSpace>()!.Height, cell.Object.Parent!.Transform.LocalScale.X), Is.EqualTo((38f, 0.5f)));
    }

    [Test]
    public void ChildrenEnterInTurnButAreAtTheirPlacesForThePointer()
    {
        var list = OpenWith("""
            <WidgetEntrance Delay="0.5" Gap="1" FromOffset="0 50" AudioGroupID="pop"/>
            <object name="a"><UiTexture Width="10" Height="10"/></object>
            <object name="b" at="30 0"><UiTexture Width="10" Height="10" Solid="true"/></object>
            """);
        list.Get<WidgetEntrance>()!.Play();
        Audio.Played.Clear();
        Step();
        Assert.That(DrawnWidth(), Is.EqualTo(30), "both are points");
        Assert.That(UiEvents.Under(Backend.ScreenPixels / 2 + new Vector2(60, 0))?.Name, Is.EqualTo("b"));
        Step(48);
        Assert.That((DrawnWidth(), Audio.Played.Count), Is.EqualTo((35f, 1)));
        Step(48);
        Assert.That((DrawnWidth(), Audio.Played.Count, list.Get<WidgetEntrance>()!.IsPlaying), Is.EqualTo((40f, 2, false)));

        float DrawnWidth()
        {
            float[] xs = [0, .. Backend.Frame.Vertices.ToArray().Select(vertex => vertex.Position.X)];
            return MathF.Round((xs.Max() - xs.Min()) / list.Transform.WorldScale.X);
        }
    }

    private SceneObject OpenWith(string inside)
    {
        WriteBlueprint("UI/test", $"""<object><UiPanel/><WidgetWindow/><DialogueSimple/><object name="it">{inside}</object></object>""");
        Open("test");
        Step();
        return FindWindow("test")!.FindBelow("it", inactive: false)!;
    }
}
