namespace Engine;

/// <summary>Something an object is or does. The call-ins arrive only in the living scene, never in a blueprint.</summary>
public abstract class Component
{
    private bool enabled = true, created, ended;

    public SceneObject Object { get; internal set; } = null!;

    public Transform Transform => Object.Transform;

    /// <summary>False from <see cref="Destroy"/> on, of this component or of its object.</summary>
    public bool Exists { get; internal set; } = true;

    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            RefreshRunning();
        }
    }

    /// <summary>Enabled on an active object: between <see cref="OnEnable"/> and <see cref="OnDisable"/>.</summary>
    public bool Running { get; private set; }

    /// <summary>While a tree is copied: what became of this component.</summary>
    internal Component? Copy { get; set; }

    /// <summary>Takes the component off its object at the end of the frame.</summary>
    public void Destroy()
    {
        if (!Exists)
            return;
        Exists = false;
        Scene.Doomed.Enqueue(this);
    }

    /// <summary>Once, when the object first is active in the scene; parents come before their children.</summary>
    protected virtual void OnCreate()
    {
    }

    protected virtual void OnEnable()
    {
    }

    protected virtual void OnDisable()
    {
    }

    /// <summary>Only what was created is destroyed.</summary>
    protected virtual void OnDestroy()
    {
    }

    public override string ToString() => $"{Object}#{GetType().Name}";

    /// <summary>Brings the call-ins up to date with what is enabled and active now.</summary>
    internal void RefreshRunning()
    {
        if (ended)
            return;
        if (Object.Active && !created)
        {
            created = true;
            Scene.Try(this, static c => c.OnCreate());
        }
        // The call-in may have changed what was true before it.
        bool now = enabled && Object.Active;
        if (now == Running)
            return;
        Running = now;
        if (this is IPointer or IDrag)
            UiPanel.Shape++;
        if (now)
        {
            Joined();
            Scene.Try(this, static c => c.OnEnable());
        }
        else
        {
            Left();
            Scene.Try(this, static c => c.OnDisable());
        }
    }

    internal Component MakeCopy(SceneObject owner)
    {
        Copy = (Component)Activator.CreateInstance(GetType())!;
        (Copy.Object, Copy.enabled) = (owner, enabled);
        return Copy;
    }

    internal virtual void ObjectSwitched() => RefreshRunning();

    internal virtual void End()
    {
        Exists = enabled = false;
        if (Running)
            RefreshRunning();
        if (created && !ended)
            Scene.Try(this, static c => c.OnDestroy());
        ended = true;
    }

    private protected virtual void Joined()
    {
    }

    private protected virtual void Left()
    {
    }
}
