/*
 * Opens pages by name, either a page of the game or a scene class found by reflection, and runs
 * them in one window. WritePictures opens each in turn and saves its picture, while Show keeps one
 * page open and lets Play run its frames until a key, a rebuild of the content or the end of the
 * page. Play answers with a step that Show adds to its index, so 0 opens the same page again. A
 * page is disposed before the next one opens.
 */
using System.Diagnostics;
using System.IO.Enumeration;
using Engine;
using Tormelin.Tests;

namespace Tormelin.Scenes;

/// <summary>Shows the pages of tests/Game and the scenes of this project, or writes their pictures.</summary>
internal sealed class Browser(IBackend window, string language)
{
    private const double LongestFrame = 0.25;

    public static IReadOnlyList<string> Names { get; } =
        [.. Page.All.Select(page => page.Name), .. Scenes.Select(type => type.Name).Order()];

    /// <summary>
    /// A scene without a public constructor that takes no arguments, such as GameWindow, is left
    /// out because Open could not create it.
    /// </summary>
    private static IEnumerable<Type> Scenes =>
        typeof(TestScene).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(TestScene)) && type.GetConstructor([]) != null);

    /// <param name="pattern">A name; * stands for any letters.</param>
    public static IEnumerable<string> Matching(string pattern) =>
        Names.Where(name => FileSystemName.MatchesSimpleExpression(pattern, name));

    /// <returns>False if a page has a fault.</returns>
    public bool WritePictures(IEnumerable<string> names, string folder)
    {
        Directory.CreateDirectory(folder);
        bool isSound = true;
        foreach (string name in names)
        {
            using var page = Open(name);
            isSound &= page.Fault == null;
            if (page.Ended)
                continue;

            string file = Path.GetFullPath(Path.Combine(folder, $"{name}.png"));
            page.SavePicture(file);
            Console.WriteLine(file);
        }

        return isSound;
    }

    /// <summary>The arrow keys turn the pages; a page opens anew when a source of the content is saved.</summary>
    public void Show(IReadOnlyList<string> names)
    {
        using var sources = new SourceWatcher();
        for (int index = 0; !window.CloseRequested;)
        {
            window.SetTitle(names[index]);
            using var page = Open(names[index]);
            if (page.Ended)
                return;
            // Adding the count first keeps the sum from going below zero: with 5 names, turning
            // back from 0 gives (0 + 5 - 1) % 5 = 4.
            index = (index + names.Count + Play(page, sources)) % names.Count;
        }
    }

    /// <returns>How many pages to turn; 0 opens this one anew.</returns>
    private int Play(OpenPage page, SourceWatcher sources)
    {
        (page.Display.IsDrawing, page.Display.IsListening) = (true, true);
        var watch = Stopwatch.StartNew();
        for (double last = 0; !window.CloseRequested && !page.Ended;)
        {
            double now = watch.Elapsed.TotalSeconds;
            // After a stall of two seconds the page moves on by 0.25 only, and the rest of the
            // time is dropped.
            page.Step((float)Math.Min(now - last, LongestFrame));
            last = now;
            // While something has the focus, the arrow keys are left to it.
            if (UiInput.Focused == null && Input.KeyPressed(Keys.Left | Keys.Right))
                return Input.KeyPressed(Keys.Left) ? -1 : 1;
            if (sources.Rebuild())
            {
                Assets.Rescan();
                break;
            }
        }

        return 0;
    }

    private OpenPage Open(string name)
    {
        var open = Page.All.FirstOrDefault(page => page.Name == name) is { } found
            ? OpenPage.Of(found, window, language)
            : OpenPage.Of((TestScene)Activator.CreateInstance(Scenes.Single(type => type.Name == name))!, window);
        if (open.Fault != null)
            Console.Error.WriteLine($"{name}: {open.Fault}");
        return open;
    }
}
