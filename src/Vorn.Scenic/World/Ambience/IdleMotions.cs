namespace Vorn.Scenic;

/// <summary>Plays the clips of the flags, animals and water on a picture while that is seen, each at its own pace and phase.</summary>
public sealed class IdleMotions : SceneScript
{
    /// <summary>The name of the objects that move.</summary>
    public const string Motion = "motion";

    private ClipPlayer[] players = [];
    private Renderer picture = null!;
    private bool plays;

    protected override void OnStart()
    {
        picture = Object.Get<Renderer>()!;
        // Parts that were put on the object later have a script of their own.
        players = [.. Object.GetAllBelow<ClipPlayer>(inactive: true)
            .Where(player => player.Object.Name == Motion && player.Object.GetAbove<IdleMotions>(inactive: true) == this)];
        foreach (var player in players)
            player.States[0].Speed = 0.85f + (0.3f * Rnd.Value);
    }

    protected override void OnDisable() => Play(false);

    protected override void OnUpdate()
    {
        if (plays != picture.WasVisible)
            Play(!plays);
    }

    private void Play(bool on)
    {
        plays = on;
        foreach (var player in players)
        {
            player.Enabled = on;
            if (on && player.Play())
                player.States[0].Phase = Rnd.Value;
        }
    }
}
