namespace Tormelin.Tests;

/// <summary>
/// The real game and the few steps that open one of its windows. The browser in tests/Scenes shows it and writes its picture;
/// <see cref="PagesTest"/> checks it in every language.
/// </summary>
/// <param name="Name">The window's blueprint without "UI/". Further pages of one window add a word: "popup_shop-farms".</param>
/// <param name="Steps">They run in every language, so they name objects and no texts.</param>
internal sealed record Page(string Name, Action<HeadlessGame> Steps)
{
    /// <summary>The pages of all subjects, by name.</summary>
    public static IReadOnlyList<Page> All { get; } =
    [
        .. typeof(Page).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IPages)))
            .SelectMany(type => ((IPages)Activator.CreateInstance(type)!).Pages).OrderBy(page => page.Name, StringComparer.Ordinal),
    ];

    /// <summary>What the game begins with; language and size are chosen by the test or the browser.</summary>
    public GameSetup Setup { get; init; } = new();

    /// <summary>The window that is open after the steps.</summary>
    public string Window { get; init; } = Name.Split('-')[0];

    public override string ToString() => Name;
}
