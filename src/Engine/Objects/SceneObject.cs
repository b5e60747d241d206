namespace Engine;

/// <summary>A named thing in the scene: a place in the tree, and components that make it something.</summary>
public sealed partial class SceneObject
{
    private readonly List<Component> components = [];

    /// <summary>Hangs last under its parent and takes its layer; without a parent it is a root of the scene.</summary>
    public SceneObject(string name, SceneObject? parent = null)
        : this(name, parent, dormant: false)
    {
    }

    /// <param name="asleep">Without calls until the activity is refreshed.</param>
    internal SceneObject(string name, SceneObject? parent, bool dormant, bool asleep = false)
    {
        Name = name;
        Layer = parent?.Layer ?? 0;
        Dormant = parent?.Dormant ?? dormant;
        Transform = new Transform(this);
        Transform.Join(parent?.Transform);
        Active = !asleep && !Dormant && (parent?.Active ?? true);
    }

    public string Name { get; set; }

    /// <summary>0 to 31, see <see cref="Layers"/>.</summary>
    public int Layer
    {
        get;
        set
        {
            field = value;
            // Invalidates what was cached about this object.
            Transform?.Outdate();
        }
    }

    public Transform Transform { get; }

    public SceneObject? Parent => Transform.Parent?.Object;

    /// <summary>For queries; a plain walk over <see cref="Transform"/> costs nothing.</summary>
    public IEnumerable<SceneObject> Children
    {
        get
        {
            foreach (var child in Transform)
                yield return child.Object;
        }
    }

    public bool ActiveSelf { get; private set; } = true;

    /// <summary>Active itself and all above it. Inactive objects get no calls, are not drawn and cannot be clicked.</summary>
    public bool Active { get; private set; }

    /// <summary>False from <see cref="Destroy"/> on.</summary>
    public bool Exists { get; private set; } = true;

    /// <summary>Part of a blueprint: to be copied, never active.</summary>
    internal bool Dormant { get; }

    internal List<Component> Components => components;

    public void SetActive(bool on)
    {
        if (!Exists)
            return;
        ActiveSelf = on;
        RefreshActive();
    }

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type)!);

    /// <summary>The object and all below it go at the end of the frame; until then everything runs on.</summary>
    public void Destroy()
    {
        if (!Exists)
            return;
        MarkGone();
        Scene.Doomed.Enqueue(this);
    }

    public override string ToString() => Name;

    internal void RefreshActive()
    {
        bool now = ActiveSelf && !Dormant && (Parent?.Active ?? true);
        if (now == Active)
            return;
        Active = now;
        for (int i = 0; i < components.Count; i++)
            components[i].ObjectSwitched();
        // A call-in may switch this very object back, or move children: then the walk begins anew and passes over all that is done.
        for (int i = 0; i < Transform.Count && Active == now; i++)
        {
            var child = Transform[i];
            child.Object.RefreshActive();
            if (i >= Transform.Count || Transform[i] != child)
                i = -1;
        }
    }

    internal void Remove(Component component)
    {
        component.End();
        components.Remove(component);
    }

    /// <summary>Carries out the destruction.</summary>
    internal void End()
    {
        MarkGone();
        ActiveSelf = false;
        RefreshActive();
        Transform.Leave();
        Close();
    }

    private Component Add(Component component)
    {
        if (!Exists)
            throw new InvalidOperationException($"\"{Name}\" is destroyed and takes no {component.GetType().Name}.");
        component.Object = this;
        components.Add(component);
        component.RefreshRunning();
        return component;
    }

    private void MarkGone()
    {
        Exists = false;
        foreach (var component in components)
            component.Exists = false;
        foreach (var child in Transform)
            child.Object.MarkGone();
    }

    private void Close()
    {
        for (int i = 0; i < components.Count; i++)
            components[i].End();
        for (int i = 0; i < Transform.Count; i++)
            Transform[i].Object.Close();
    }
}
