namespace Tormelin.Tests;

/// <summary>What a <see cref="HeadlessGame"/> begins with. Without a word: a new player who reads English.</summary>
internal sealed record GameSetup
{
    public static readonly string[] Languages = ["en", "de", "fr", "ru", "it", "es"];

    /// <summary>The system's language, one of <see cref="Languages"/>.</summary>
    public string Language { get; init; } = "en";

    /// <summary>In pixels.</summary>
    public (int Width, int Height) Size { get; init; } = (1280, 720);

    /// <summary>Begins with the castle of a simulated player at the end of this day; 0 is the first hour.</summary>
    public int? Day { get; init; }

    /// <summary>Begins with the castle of a simulated player after the first visit that ends on this level or above.</summary>
    public int? Level { get; init; }

    /// <summary>Begins with a copy of this data folder.</summary>
    public string? Save { get; init; }

    /// <summary>
    /// Without one a new game begins at noon on 1 January 2026, a Thursday, and a simulated castle where its player left it.
    /// These are founded on 1 June 2026; their player can only return later.
    /// </summary>
    public DateTimeOffset? Date { get; init; }

    /// <summary>Windows that open by themselves at the start stay open; otherwise <see cref="HeadlessGame.Start()"/> closes them.</summary>
    public bool KeepsGreetings { get; init; }

    /// <summary>Quests, levels and awards open their windows by themselves, as for a player. Otherwise they wait in the book.</summary>
    public bool TellsStory { get; init; }

    /// <summary>The picnic bundle greets a player of its level at the start. Otherwise it pauses at each start.</summary>
    public bool OffersBundle { get; init; }

    /// <summary>The tutorial points, leads the camera, keeps the market shut and builds the castle at the first tap.</summary>
    public bool IsGuided { get; init; }

    /// <summary>For input that waits for nothing: content arrives at once, and autosaves follow the game's clock.</summary>
    public bool IsRepeatable { get; init; }

    /// <summary>Keys that replace those of assets/Game.ini, written as there: "[plugins]\nflurry.enabled = yes".</summary>
    public string Configuration { get; init; } = "";

    /// <summary>Set by <see cref="TestHost.Setup"/>.</summary>
    public TestHost? Host { get; init; }

    /// <summary>Stands between the game and its backend: the browser shows the game through it.</summary>
    public Func<HeadlessBackend, IBackend>? Display { get; init; }
}
