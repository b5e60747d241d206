namespace Tormelin;

/// <summary>
/// Plays a film: one of the plots, with two villagers and a good drawn by lot. Texts may use {name} and {hint} of the good.
/// Each quarter is reported as <see cref="ViewEventAction.Continue"/> with its number.
/// </summary>
public sealed class DialogueFilm : DialogueBase
{
    public const float Seconds = 10;

    /// <summary>Plays beside every plot: curtains and title cards.</summary>
    private const string FrameClip = "frame";

    /// <summary>Clips of the player beside the dialogue; they take turns.</summary>
    public string[] Plots = [];

    /// <summary>Pictures that also exist with "_joy" and "_wonder".</summary>
    public string[] Cast = [];

    /// <summary>Any good of the storeroom may star, but for those with these assets.</summary>
    public string[] Unfit = [];

    public UiSprite? HeroSprite, FriendSprite;

    public UiProgressBar? Progress;

    private ClipPlayer player = null!;
    private string hero = "", friend = "";
    private int? plot;
    private float time;
    private int quarters = FilmShow.Quarters;

    public static List<ResourceDefinition> Stars(DefinitionManager definitions, string[] unfit) =>
        [.. definitions.Resources.Entries.Where(good => good.RepositoryDefinitions.Length > 0 && !unfit.Contains(good.Asset))];

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        var goods = Stars(facade.DefinitionManager, Unfit);
        var star = goods[Rnd.Range(0, goods.Count)];
        ShowDefinition(star);
        I18nPlaceholders["name"] = facade.I18nManager.GetText(star.LocalizationTag, 1);
        I18nPlaceholders["hint"] = facade.I18nManager.GetText($"{star.LocalizationTag}_hint");

        int first = Rnd.Range(0, Cast.Length);
        (hero, friend) = (Cast[first], Cast[(first + Rnd.Range(1, Cast.Length)) % Cast.Length]);
        Hero("plain");
        Friend("plain");
        plot = (plot + 1 ?? Rnd.Range(0, Plots.Length)) % Plots.Length;
        (player, time, quarters) = (GetProcessor<ClipPlayer>(), 0, 0);
        Progress!.Value = 0;
        HandlePreloadComplete();
        LoadContent();
    }

    public override void Unload()
    {
        base.Unload();
        quarters = FilmShow.Quarters;
    }

    /// <summary>For clips: "plain", "joy" or "wonder".</summary>
    public void Hero(string mood) => HeroSprite!.SpriteName = Look(hero, mood);

    /// <inheritdoc cref="Hero"/>
    public void Friend(string mood) => FriendSprite!.SpriteName = Look(friend, mood);

    /// <summary>For clips.</summary>
    public void Sound(string group) => Facade.AudioManager.Play(group);

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandleLoadComplete();
    }

    protected override void OnUpdate()
    {
        if (quarters == FilmShow.Quarters)
            return;

        // Only what is seen counts.
        if (Application.IsMinimised)
        {
            player.Stop();
            return;
        }

        // Clips stop while another window hides this one.
        if (!player.IsPlaying())
            Resume(Plots[plot!.Value]);
        time += Time.Delta;
        Progress!.Value = Math.Min(1, time / Seconds);
        if (time * FilmShow.Quarters >= Seconds * (quarters + 1))
            OnEvent(new ViewEventArguments(ViewEventAction.Continue, "", ++quarters));
    }

    private static string Look(string actor, string mood) => mood == "plain" ? actor : $"{actor}_{mood}";

    private void Resume(string clip)
    {
        player.Play(clip);
        player.Blend(FrameClip, 1);
        player[clip].Phase = player[FrameClip].Phase = time / Seconds;
    }
}
