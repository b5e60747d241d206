using System.Numerics;

namespace Engine;

/// <summary>
/// Lets its children pop or slide into view, one after the other, whenever it is shown. They are displaced only while the
/// frame is drawn: lists, pins and the pointer find them at their places from the start.
/// </summary>
public class UiEntrance : SceneScript
{
    /// <summary>In seconds: before the first child, from one to the next, and how long each takes.</summary>
    public float Delay, Gap = 0.05f, Seconds = 0.25f;

    /// <summary>Where a child starts, seen from its place.</summary>
    public Vector2 FromOffset;

    /// <summary>"1 1" only slides, "1 0" unrolls.</summary>
    public Vector2 FromScale = new(0.5f);

    /// <summary>The object itself enters, not its children.</summary>
    public bool Whole;

    // The rest of a long list comes together with this one.
    private const int LastTurn = 12;

    private static readonly List<UiEntrance> Playing = [];
    private static readonly List<(Transform Child, Vector3 Position, Vector3 Scale)> Displaced = [];
    private readonly List<Transform> entering = [];
    private float time;
    private int begun;

    public bool IsPlaying => Playing.Contains(this);

    /// <summary>Once more, as after a change of tabs.</summary>
    public void Play()
    {
        (time, begun) = (-Delay, 0);
        if (Running && !IsPlaying)
            Playing.Add(this);
    }

    /// <summary>Before the frame is drawn.</summary>
    internal static void Displace()
    {
        foreach (var entrance in Playing)
        {
            entrance.Gather();
            for (int i = 0; i < entrance.entering.Count; i++)
                entrance.Displace(entrance.entering[i], (entrance.time - Math.Min(i, LastTurn) * entrance.Gap) / entrance.Seconds);
        }
    }

    /// <summary>After the frame is drawn.</summary>
    internal static void PutBack()
    {
        for (int i = Displaced.Count - 1; i >= 0; i--)
            (Displaced[i].Child.LocalPosition, Displaced[i].Child.LocalScale) = (Displaced[i].Position, Displaced[i].Scale);
        Displaced.Clear();
    }

    internal static void Reset() => Playing.Clear();

    /// <summary>Called as each child begins to appear.</summary>
    protected virtual void OnTurn()
    {
    }

    protected override void OnEnable() => Play();

    protected override void OnDisable() => Playing.Remove(this);

    protected override void OnUpdate()
    {
        if (!IsPlaying)
            return;

        time += Time.Delta;
        Gather();
        int turns = Math.Min(entering.Count, LastTurn + 1), before = begun;
        while (begun < turns && time >= begun * Gap)
            begun++;
        if (begun > before)
            OnTurn();
        if (time >= Math.Max(0, turns - 1) * Gap + Seconds)
            Playing.Remove(this);
    }

    private void Gather()
    {
        entering.Clear();
        if (Whole)
        {
            entering.Add(Transform);
        }
        else
        {
            foreach (var child in Transform)
            {
                if (child.Object.ActiveSelf)
                    entering.Add(child);
            }
        }
    }

    private void Displace(Transform child, float factor)
    {
        if (factor >= 1)
            return;

        Displaced.Add((child, child.LocalPosition, child.LocalScale));
        float way = UiPopIn.Swing.At(Math.Max(0, factor));
        child.LocalPosition += new Vector3(FromOffset * (1 - way), 0);
        child.LocalScale *= new Vector3(factor < 0 ? Vector2.Zero : Vector2.Lerp(FromScale, Vector2.One, way), 1);
    }
}
