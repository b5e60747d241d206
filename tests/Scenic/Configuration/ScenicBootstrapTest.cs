namespace Vorn.Scenic.Tests;

public sealed class ScenicBootstrapTest : ContentFixture
{
    private const string List = "Model/files", Button = "blueprints/UI/button.xml";
    private const string Whole = $"2 Model/Data/3\n5 {Button}\n{List}";

    [TestCase(Whole, "<ui/>", null)]
    [TestCase(Whole, "<ui", Button, Description = "cut off")]
    [TestCase(Whole, null, Button)]
    [TestCase($"2 Model/Data/3\n5 {Button}", "<ui/>", List, Description = "cut off between two lines")]
    [TestCase("", "<ui/>", List)]
    [TestCase(null, "<ui/>", List)]
    public void NothingBeginsWithoutAllFilesOfTheContent(string? list, string? button, string? damaged)
    {
        Write("Model/Data/3", "[]");
        Write("Model/Data/.DS_Store", "left by a file manager");
        if (list != null)
            Write(List, list);
        if (button != null)
            Write(Button, button);
        Assert.That(
            ScenicBootstrap.RequireFiles,
            damaged == null ? Throws.Nothing : Throws.TypeOf<StartUpException>().With.Message.Contains($" {damaged} "));
    }
}
