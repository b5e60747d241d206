/*
 * Opens each page in every language, then inspects its window at two further screen sizes. A
 * second test compares the window blueprints under "UI/" with the pages, so that a new window
 * without one fails.
 */
namespace Tormelin.Tests;

public sealed class PagesTest
{
    // 4:3, and the smallest screen in UI units. The steps run at 16:9.
    private static readonly (int Width, int Height)[] otherSizes = [(1024, 768), (960, 640)];

    private static IEnumerable<TestCaseData> Pages => Page.All.Select(page => new TestCaseData(page.Name).SetName(page.Name));

    [TestCaseSource(nameof(Pages))]
    public void IsSoundInEveryLanguageAndSize(string name)
    {
        // Throws if two pages share a name.
        var page = Page.All.Single(page => page.Name == name);
        foreach (string language in GameSetup.Languages)
        {
            using var game = HeadlessGame.Start(page.Setup with { Language = language });
            page.Steps(game);
            var window = game.Window(page.Window).Object;
            // Measured in the first language only, and before the window is resized, so at the
            // size in which the steps ran.
            if (language == GameSetup.Languages[0])
                Assert.That(HasFrameWithoutAllocation(game), "The game allocates in every frame while this page rests.");
            foreach (var (width, height) in otherSizes)
            {
                game.Resize(width, height);
                Assert.That(game.Inspect(window), Is.Empty);
            }
        }
    }

    [Test]
    public void EveryWindowHasAPage()
    {
        GameComponents.Register();
        // The pattern takes aliases of exactly two parts: "UI/popup_shop" would be looked at,
        // "UI/parts/page" is not.
        var windows = from alias in Assets.Aliases<SceneObject>()
                      where alias.Split('/') is ["UI", not ("root" or "popup_windowmanager_loading")]
                      where Assets.Get<SceneObject>(alias).GetBelow<WidgetWindow>(inactive: true) != null
                      select alias["UI/".Length..];
        Assert.That(windows.Except(Page.All.Select(page => page.Window)), Is.Empty, "windows without a page; see tests/Game/README.md");
    }

    /// <summary>Countdowns and passers-by allocate now and then.</summary>
    private static bool HasFrameWithoutAllocation(HeadlessGame game)
    {
        // One frame that leaves the counter unchanged is enough; only 600 allocating frames in a
        // row fail. The counter belongs to this thread, so work on others goes unnoticed.
        for (int frame = 0; frame < 600; frame++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.Step();
            if (GC.GetAllocatedBytesForCurrentThread() == before)
                return true;
        }

        return false;
    }
}
