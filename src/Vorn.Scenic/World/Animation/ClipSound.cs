namespace Vorn.Scenic;

/// <summary>Lets the clips of its object be heard while it is on the screen: <c>&lt;event call="Sound" with="bird"/&gt;</c>.</summary>
public sealed class ClipSound : SceneScript
{
    /// <summary>0 to 1; less than 1 for what a looping clip would repeat too often.</summary>
    public float Chance = 1;

    /// <summary>What <see cref="Speak"/> plays, for clips that several animals share.</summary>
    public string Voice = "";

    private Renderer? renderer;

    public void Speak() => Sound(Voice);

    public void Sound(string group)
    {
        renderer ??= Object.GetBelow<Renderer>(inactive: true);
        if (renderer is { WasVisible: true } && Rnd.Value <= Chance)
            AudioPlayer.Current?.Play(group);
    }
}
