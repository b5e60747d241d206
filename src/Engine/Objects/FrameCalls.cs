/*
 * Keeps the running scripts in a list and passes the frame's calls to those that override them. A
 * script that has not started waits in a queue until Start runs it and lists it. Each listed
 * script holds its index in Place, negative when unlisted. Removal only blanks the entry, and the
 * next Update closes the gaps before it loops.
 */
namespace Engine;

/// <summary>Calls the scripts that want to be called every frame, in the order in which they were enabled.</summary>
internal sealed class FrameCalls
{
    private readonly List<Entry> entries = [];
    private readonly Queue<SceneScript> starting = [];
    private bool holes;

    /// <summary>Is updated before all others.</summary>
    public SceneScript? First { get; set; }

    public void Add(SceneScript script)
    {
        if (!script.Started)
        {
            starting.Enqueue(script);
            return;
        }
        var type = ComponentType.Of(script);
        if (!type.Updates && !type.UpdatesLate && !type.Animates)
            return;
        script.Place = entries.Count;
        entries.Add(new Entry(script, type));
    }

    public void Remove(SceneScript script)
    {
        // A script that still waits in the queue has no entry; Start drops it there if it no
        // longer runs.
        if (script.Place < 0)
            return;
        // Taking the entry out would shift a loop that is under way and make the Place of later
        // scripts wrong.
        entries[script.Place] = default;
        script.Place = -1;
        holes = true;
    }

    /// <summary>Starts also what the starting scripts create.</summary>
    public void Start()
    {
        while (starting.TryDequeue(out var script))
        {
            if (script.Started || !script.Running)
                continue;
            // Set before the call, so that an Add from inside it lists the script at once; the
            // test of Place below then prevents a second entry.
            script.Started = true;
            Scene.Try(script, static s => s.Start());
            if (script.Running && script.Place < 0)
                Add(script);
        }
    }

    public void Update()
    {
        CloseHoles();
        if (First is { Place: >= 0 } first)
            Scene.Try(first, static s => s.Update());
        // A script enabled during this loop is first called in the next frame.
        for (int i = 0, count = entries.Count; i < count; i++)
        {
            // A blanked entry has a null Type and fails this pattern.
            if (entries[i] is { Type.Updates: true, Script: var script } && script != First)
                Scene.Try(script, static s => s.Update());
        }
    }

    public void Animate()
    {
        for (int i = 0, count = entries.Count; i < count; i++)
        {
            if (entries[i] is { Type.Animates: true, Script: var script })
                Scene.Try(script, static s => s.Animate());
        }
    }

    public void LateUpdate()
    {
        for (int i = 0, count = entries.Count; i < count; i++)
        {
            if (entries[i] is { Type.UpdatesLate: true, Script: var script })
                Scene.Try(script, static s => s.LateUpdate());
        }
    }

    private void CloseHoles()
    {
        if (!holes)
            return;
        holes = false;
        entries.RemoveAll(static entry => entry.Script == null!);
        // With A, B, C at 0, 1, 2 and B removed, C moves to 1.
        for (int i = 0; i < entries.Count; i++)
            entries[i].Script.Place = i;
    }

    private readonly record struct Entry(SceneScript Script, ComponentType Type);
}
