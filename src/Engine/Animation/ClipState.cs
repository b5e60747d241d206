namespace Engine;

/// <summary>How one clip of a player stands: scripts may change its speed and its place in the step.</summary>
public sealed class ClipState
{
    private readonly Joint?[] joints;
    private float time, aim, pace;

    // An event at the very beginning is due with the first step.
    private bool begins;

    internal ClipState(Clip clip, Joint?[] joints) => (Clip, this.joints) = (clip, joints);

    public Clip Clip { get; }

    public float Speed { get; set; } = 1;

    /// <summary>0 to 1, from the beginning to the end.</summary>
    public float Phase
    {
        get => Clip.Length > 0 ? Seconds / Clip.Length : 0;
        set => time = value * Clip.Length;
    }

    /// <summary>How much of the clip is seen. The pose of a clip that has ended stays until another one takes its place.</summary>
    public float Weight { get; private set; }

    public bool Playing { get; private set; }

    /// <summary>Clips replace each other within a layer and add up across layers.</summary>
    internal int Layer { get; set; }

    internal bool Moves => Playing || Weight != aim;

    private float Seconds => Clip.Wrap == Wrap.PingPong && time > Clip.Length ? 2 * Clip.Length - time : Math.Clamp(time, 0, Clip.Length);

    /// <summary>Goes on where it is; a clip that has ended or was stopped begins anew.</summary>
    internal void Play(float weight, float seconds)
    {
        if (!Playing)
            Rewind();
        Playing = true;
        Aim(weight, seconds);
    }

    internal void Stop(float seconds)
    {
        Aim(0, seconds);
        if (Weight == 0)
            Playing = false;
    }

    internal void Rewind() => (time, begins) = (0, true);

    internal void Advance(float seconds, List<ClipEvent> due)
    {
        if (Weight != aim)
        {
            Weight = Weight < aim ? Math.Min(aim, Weight + pace * seconds) : Math.Max(aim, Weight - pace * seconds);
            Playing &= Weight > 0;
        }
        if (!Playing)
            return;
        float from = time, period = Clip.Wrap == Wrap.PingPong ? 2 * Clip.Length : Clip.Length;
        bool repeats = Clip.Wrap is Wrap.Loop or Wrap.PingPong && period > 0;
        time += seconds * Speed;
        for (int i = 0; i < Clip.Events.Count; i++)
        {
            if (Passed(Clip.Events[i].Time) || repeats && Passed(Clip.Events[i].Time + period))
                due.Add(Clip.Events[i]);
        }

        begins = false;
        if (repeats)
            time -= MathF.Floor(time / period) * period;
        else if (Clip.Wrap != Wrap.Clamp)
            Playing = Speed < 0 ? time > 0 : time < Clip.Length;

        bool Passed(float moment) => (begins ? moment >= from : moment > from) && moment <= time;
    }

    internal void Sample()
    {
        float seconds = Seconds;
        var tracks = Clip.Tracks;
        for (int i = 0; i < tracks.Count; i++)
            joints[Clip.PathOf[i]]?.Add(tracks[i].Kind, tracks[i].Curve.At(seconds), Weight);
    }

    internal void Aim(float weight, float seconds)
    {
        aim = weight;
        if (seconds > 0)
            pace = Math.Abs(weight - Weight) / seconds;
        else
            Weight = weight;
    }
}
