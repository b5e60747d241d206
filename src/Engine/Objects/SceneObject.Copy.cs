namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>While a tree is copied: what became of this object.</summary>
    internal SceneObject? Copy { get; private set; }

    /// <summary>
    /// A living copy of the whole tree, last under the new parent. References inside the tree point to the copies, others stay;
    /// events, delegates and dictionaries are left behind. A copy inside a blueprint becomes a part of it.
    /// </summary>
    public SceneObject Clone(SceneObject? parent = null)
    {
        if (!Exists)
            throw new InvalidOperationException($"\"{Name}\" is destroyed and cannot be copied.");
        SceneObject copy;
        try
        {
            copy = CopyTree(parent, dormant: parent is { Dormant: true });
            CopyStates();
        }
        finally
        {
            ForgetCopies();
        }
        if (!copy.Dormant)
        {
            foreach (var component in copy.GetAllBelow<SceneScript>(inactive: true))
            {
                if (ComponentType.Of(component).Init is { } init)
                    Scene.Try(component, c => init(c, null));
            }

            copy.RefreshActive();
        }
        return copy;
    }

    private SceneObject CopyTree(SceneObject? parent, bool dormant)
    {
        Copy = new SceneObject(Name, parent, dormant, asleep: true) { Layer = Layer, ActiveSelf = ActiveSelf };
        Copy.Transform.LocalPosition = Transform.LocalPosition;
        Copy.Transform.LocalRotation = Transform.LocalRotation;
        Copy.Transform.LocalScale = Transform.LocalScale;
        foreach (var component in components)
        {
            if (component.Exists)
                Copy.components.Add(component.MakeCopy(Copy));
        }

        foreach (var child in Transform)
        {
            if (child.Object.Exists)
                child.Object.CopyTree(Copy, dormant);
        }

        return Copy;
    }

    private void CopyStates()
    {
        if (Copy == null)
            return;
        foreach (var component in components)
        {
            if (component.Copy is { } copy)
                ComponentType.Of(component).CopyState(component, copy);
        }

        foreach (var child in Transform)
            child.Object.CopyStates();
    }

    private void ForgetCopies()
    {
        Copy = null;
        foreach (var component in components)
            component.Copy = null;
        foreach (var child in Transform)
            child.Object.ForgetCopies();
    }
}
