using Common.Logging;

namespace Engine;

/// <summary>
/// Plays clips on its object and the objects below: birds, citizens, windows. Clips are relative to how the objects stand,
/// so one set of clips fits figures of every size, and several clips add up.
/// </summary>
public sealed class ClipPlayer : SceneScript
{
    public Clip[] Clips = [];

    /// <summary>The name of the clip to play when none is named; the first one unless set.</summary>
    public string Default = "";

    public bool PlayOnEnable = true;

    private readonly List<ClipEvent> due = new(2);
    private readonly List<ClipState> states = [];
    private readonly List<Joint> joints = [];
    private Clip[]? known;
    private ClipState? current;

    /// <summary>One for each clip, in the order of <see cref="Clips"/>.</summary>
    public IReadOnlyList<ClipState> States => Bound;

    /// <summary>The name of the clip that was played last, while it plays.</summary>
    public string? Current => current is { Playing: true } ? current.Clip.Name : null;

    public ClipState this[string name] => Find(name) ?? throw new KeyNotFoundException($"{this}: there is no clip \"{name}\".");

    /// <summary>Plays one clip and stops the others. One that plays already goes on.</summary>
    /// <returns>False if there is no such clip.</returns>
    public bool Play(string? name = null) => Fade(name ?? DefaultName, 0);

    /// <summary>Lets one clip take the place of the others, step by step.</summary>
    public bool Fade(string name, float seconds = 0.3f)
    {
        if (Find(name) is not { } state)
            return false;
        Enter(state, state.Layer, seconds, 1);
        return true;
    }

    /// <summary>Adds a clip to what plays, or takes it away with the weight 0.</summary>
    public bool Blend(string name, float weight, float seconds = 0)
    {
        if (Find(name) is not { } state)
            return false;
        Settle();
        if (weight > 0)
            state.Play(weight, seconds);
        else
            state.Stop(seconds);
        Show();
        return true;
    }

    /// <summary>Stops one clip, or all of them. The pose stays.</summary>
    public void Stop(string? name = null)
    {
        foreach (var state in Bound)
        {
            if (name == null || state.Clip.Name == name)
                state.Stop(0);
        }
    }

    /// <summary>Every clip goes back to its beginning.</summary>
    public void Rewind()
    {
        foreach (var state in Bound)
            state.Rewind();
        Show();
    }

    public bool IsPlaying(string? name = null)
    {
        foreach (var state in states)
        {
            if (state.Playing && (name == null || state.Clip.Name == name))
                return true;
        }

        return false;
    }

    // A walk through the list itself allocates nothing.
    private List<ClipState> Bound
    {
        get
        {
            if (known != Clips)
                Bind();
            return states;
        }
    }

    /// <summary>Gives all parts of the figure that are covered with one material another one.</summary>
    public void SwapMaterial(Material from, Material to)
    {
        foreach (var part in Object.GetAllBelow<MeshRenderer>(inactive: true))
        {
            if (part.SharedMaterial == from)
                part.SharedMaterial = to;
        }
    }

    internal void Enter(ClipState state, int layer, float seconds, float weight)
    {
        if (state == current && state.Playing && state.Layer == layer && state.Weight == weight && !IsMixed(state))
            return;
        Settle();
        foreach (var other in states)
        {
            if (other != state && other.Layer == layer)
                other.Stop(seconds);
        }

        state.Layer = layer;
        state.Play(weight, seconds);
        current = state;
        Show();
    }

    /// <summary>Changes how much of a clip is seen; it goes on where it is, also while nothing of it is.</summary>
    internal void Weigh(ClipState state, float weight)
    {
        state.Aim(weight, 0);
        Show();
    }

    /// <summary>Stops what still moves in a layer; the pose of a clip that has ended stays.</summary>
    internal void Leave(int layer, float seconds)
    {
        foreach (var state in Bound)
        {
            if (state.Layer == layer && state.Playing)
                state.Stop(seconds);
        }

        Show();
    }

    internal ClipState? Find(string name)
    {
        foreach (var state in Bound)
        {
            if (state.Clip.Name == name)
                return state;
        }

        return null;
    }

    internal override void Animate()
    {
        bool moves = false;
        foreach (var state in states)
        {
            if (state.Moves)
            {
                state.Advance(Time.Delta, due);
                moves = true;
            }
        }

        if (!moves)
            return;
        Show();
        SendEvents();
    }

    protected override void OnEnable()
    {
        if (PlayOnEnable && !IsPlaying())
            Play();
    }

    protected override void OnDisable() => Stop();

    private string DefaultName => Default.Length > 0 ? Default : Clips.Length > 0 ? Clips[0].Name : "";

    private void Bind()
    {
        known = Clips;
        states.Clear();
        joints.Clear();
        foreach (var clip in Clips)
        {
            var moved = new Joint?[clip.Paths.Count];
            for (int i = 0; i < moved.Length; i++)
            {
                if (BlueprintPath.TryFind(Object, clip.Paths[i]) is { } target)
                    moved[i] = JointOf(target);
                else
                    Log.Warn("{0}: the clip \"{1}\" moves \"{2}\", which is not there", this, clip, clip.Paths[i]);
            }

            states.Add(new ClipState(clip, moved));
        }
    }

    private Joint JointOf(SceneObject target)
    {
        foreach (var known in joints)
        {
            if (known.Target == target)
                return known;
        }

        var joint = new Joint(target);
        joints.Add(joint);
        return joint;
    }

    private bool IsMixed(ClipState with)
    {
        foreach (var state in states)
        {
            if (state != with && state.Layer == with.Layer && state.Weight > 0)
                return true;
        }

        return false;
    }

    private void Settle()
    {
        if (IsPlaying())
            return;
        foreach (var joint in joints)
            joint.Settle();
    }

    private void Show()
    {
        foreach (var joint in joints)
            joint.Begin();
        foreach (var state in states)
        {
            if (state.Weight > 0)
                state.Sample();
        }

        foreach (var joint in joints)
            joint.Write();
    }

    private void SendEvents()
    {
        for (int i = 0; i < due.Count && Running; i++)
            Object.Call(due[i].Call, due[i].With);
        due.Clear();
    }
}
