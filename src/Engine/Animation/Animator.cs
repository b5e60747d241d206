namespace Engine;

/// <summary>
/// Chooses the clips of the player beside it: each state plays one, and parameters lead from state to state.
/// Enabling it begins anew in the first state.
/// </summary>
public sealed class Animator : SceneScript
{
    public AnimatorGraph? Graph;

    private readonly Dictionary<string, float> parameters = [];
    private readonly HashSet<string> triggers = [];
    private ClipPlayer? player;
    private int[] states = [];
    private float[] weights = [];

    /// <summary>Gets the name of every state that begins.</summary>
    public event Action<string>? Entered;

    /// <summary>Jumps to a state.</summary>
    /// <param name="phase">Where in its clip, 0 to 1.</param>
    /// <returns>False if the layer has no such state.</returns>
    public bool Play(string state, int layer = 0, float phase = 0)
    {
        if (Graph == null || layer >= Graph.Layers.Count)
            return false;
        Prepare();
        for (int i = 0; i < Graph.Layers[layer].States.Count; i++)
        {
            if (Graph.Layers[layer].States[i].Name == state)
            {
                Enter(layer, i, 0, phase);
                return true;
            }
        }

        return false;
    }

    /// <summary>The name of the present state; empty before the first one.</summary>
    public string State(int layer = 0) => layer < states.Length ? Graph!.Layers[layer].States[states[layer]].Name : "";

    public void Set(string parameter, float value) => parameters[parameter] = value;

    public void Set(string parameter, int value) => parameters[parameter] = value;

    public void Set(string parameter, bool value) => parameters[parameter] = value ? 1 : 0;

    /// <summary>Holds until a way was taken because of it.</summary>
    public void Trigger(string parameter) => triggers.Add(parameter);

    /// <summary>How much of a layer is added to the ones before it.</summary>
    public void SetWeight(int layer, float weight)
    {
        Prepare();
        if (layer >= weights.Length)
            return;
        weights[layer] = weight;
        if (Running && ClipOf(layer) is { } clip)
            player!.Weigh(player[clip], weight);
    }

    internal override void Animate()
    {
        for (int layer = 0; layer < states.Length; layer++)
        {
            var graph = Graph!.Layers[layer];
            if (!Take(layer, graph.Any, fromAny: true))
                Take(layer, graph.States[states[layer]].Ways, fromAny: false);
        }
    }

    protected override void OnEnable()
    {
        Prepare();
        for (int layer = 0; layer < states.Length; layer++)
            Enter(layer, 0, 0, 0);
    }

    protected override void OnDisable()
    {
        states = [];
        triggers.Clear();
    }

    private void Prepare()
    {
        player ??= Object.Get<ClipPlayer>() ?? throw new InvalidOperationException($"{this} needs a {nameof(ClipPlayer)} beside it.");
        if (Graph == null || states.Length == Graph.Layers.Count)
            return;
        states = new int[Graph.Layers.Count];
        weights = [.. Graph.Layers.Select(layer => layer.Weight)];
    }

    private bool Take(int layer, IReadOnlyList<AnimatorGraph.Way> ways, bool fromAny)
    {
        for (int i = 0; i < ways.Count; i++)
        {
            var way = ways[i];
            if (fromAny && way.To == states[layer] || !IsOpen(layer, way))
                continue;
            foreach (var condition in way.When)
                triggers.Remove(condition.Parameter);
            Enter(layer, way.To, way.Fade, 0);
            return true;
        }
        return false;
    }

    private bool IsOpen(int layer, AnimatorGraph.Way way)
    {
        if (way.When.Count == 0)
            return ClipOf(layer) is not { } clip || !player!.IsPlaying(clip);
        for (int i = 0; i < way.When.Count; i++)
        {
            var condition = way.When[i];
            if (!condition.Holds(triggers.Contains(condition.Parameter) ? 1 : parameters.GetValueOrDefault(condition.Parameter)))
                return false;
        }
        return true;
    }

    private void Enter(int layer, int index, float fade, float phase)
    {
        var state = Graph!.Layers[layer].States[index];
        states[layer] = index;
        if (state.Clip is { } name)
        {
            var clip = player![name];
            clip.Stop(0);
            clip.Speed = state.Speed;
            player.Enter(clip, layer, fade, weights[layer]);
            if (phase > 0)
                clip.Phase = phase;
        }
        else
        {
            player!.Leave(layer, fade);
        }

        if (Entered != null)
            Scene.Try(this, a => a.Entered!(state.Name));
    }

    private string? ClipOf(int layer) => Graph!.Layers[layer].States[states[layer]].Clip;
}
