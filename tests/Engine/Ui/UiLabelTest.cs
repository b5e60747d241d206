namespace Engine.Tests;

public sealed class UiLabelTest
{
    [TestCase("one two", 1000, 0, 1)]
    [TestCase("one two", 30, 0, 2)]
    [TestCase("one\u00A0two", 30, 0, 1, Description = "a no-break space holds the words together; they get smaller")]
    [TestCase("one\ntwo", 1000, 0, 2)]
    [TestCase("one two", 30, 9, 1, Description = "without height for two lines one gets smaller")]
    [TestCase("unbreakable", 30, 0, 1)]
    public void TextWrapsOrShrinksIntoItsRoom(string text, float width, float height, int lines)
    {
        var label = new UiLabel { Text = text, FontSize = 10, LineHeight = 1, Width = width, Height = height };
        Assert.Multiple(() =>
        {
            Assert.That(label.PrintedSize.X, Is.LessThanOrEqualTo(width * 1.01f));
            Assert.That(label.PrintedSize.Y / label.PrintedFontSize, Is.EqualTo(lines).Within(0.01));
        });
    }

    [Test]
    public void CentredLinesLeaveNoWordAlone()
    {
        static float WidthOf(string text) => new UiLabel { Text = text }.PrintedSize.X;
        var label = new UiLabel { Text = "ab ab ab ab ab ab", Width = WidthOf("ab ab ab ab ab") + 1, Align = TextAlign.Center };
        Assert.That(label.PrintedSize.X, Is.EqualTo(WidthOf("ab ab ab")).Within(0.5));
    }

    [TestCase("[FF0000]Wa[-]ge", "Wage")]
    [TestCase("{coin}", "{wheat}")]
    [TestCase("\u4E2D", "?", Description = "no letter of the font")]
    [TestCase("1\u202F000", "1\u00A0000", Description = "French groups of digits")]
    public void MarkupTakesNoRoom(string text, string same)
    {
        var (label, other) = (new UiLabel { Text = text }, new UiLabel { Text = same });
        Assert.That(label.PrintedSize, Is.EqualTo(other.PrintedSize));
    }

    [Test]
    public void ColoursNestAndSpareTheOutline()
    {
        Color32 ink = new(1, 1, 1), red = new(255, 0, 0), green = new(0, 255, 0);
        var label = new UiLabel { Text = "a[FF0000]b[00FF00]c[-]d[-]e", Color = Color32.White, Outline = ink };
        var colors = label.Mesh().Vertices.ToArray().Chunk(4).Select(corners => corners[0].Color);
        Assert.That(colors, Is.EqualTo([ink, ink, ink, ink, ink, Color32.White, red, green, red, Color32.White]));
    }

    [Test]
    public void WhatIsMissingLeavesAGapAndNoFailure()
    {
        using var ui = new UiFixture();
        var label = ui.Add<UiLabel>("label");
        (label.Text, label.Font, label.Style) = ("{nobody} drew this", "nowhere", "nothing");
        ui.Add<UiSprite>("sprite").SpriteName = "nobody";
        ui.Step();
        Assert.That(label.PrintedSize.X, Is.EqualTo(new UiLabel { Text = label.Text }.PrintedSize.X).And.Positive);
    }
}
