namespace Vorn.Scenic.Tests;

public sealed class ScenicBootstrapTest : ContentFixture
{
    [TestCase("[]", null)]
    [TestCase("[", "Model/Data/53", Description = "cut off")]
    [TestCase(null, "Model/Data/53")]
    public void NothingBeginsWithoutAllFilesOfTheEdition(string? text, string? named)
    {
        Assert.That(ScenicBootstrap.RequireFiles, Throws.TypeOf<StartUpException>(), "without their list");
        Write("Model/files", "2 Model/Data/3\n2 Model/Data/53");
        Write("Model/Data/3", "[]");
        if (text != null)
            Write("Model/Data/53", text);
        Assert.That(
            ScenicBootstrap.RequireFiles,
            named == null ? Throws.Nothing : Throws.TypeOf<StartUpException>().With.Message.Contains(named));
    }
}
