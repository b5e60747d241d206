using System.Numerics;

namespace Engine;

/// <summary>
/// Place, turn and size of an object within its parent. World matrices are worked out when somebody asks
/// and kept until something above changes, so that what stands still costs nothing.
/// </summary>
public sealed class Transform
{
    private readonly List<Transform> children = [];
    private Vector3 localPosition, localScale = Vector3.One;
    private Quaternion localRotation = Quaternion.Identity;
    private Matrix4x4 world = Matrix4x4.Identity;
    private bool outdated;
    private int version;

    internal Transform(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }

    public Transform? Parent { get; private set; }

    public int Count => children.Count;

    public Transform this[int index] => children[index];

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value)
                return;
            localPosition = value;
            Outdate();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value)
                return;
            localRotation = value;
            Outdate();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value)
                return;
            localScale = value;
            Outdate();
        }
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Parent == null ? localRotation : Parent.Rotation * localRotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    /// <summary>The product of all scales above, signs included; exact as long as nothing is turned inside an uneven scale.</summary>
    public Vector3 WorldScale => Parent == null ? localScale : Parent.WorldScale * localScale;

    /// <summary>From this object's own space to the world.</summary>
    public ref readonly Matrix4x4 World
    {
        get
        {
            if (outdated)
                Refresh();
            return ref world;
        }
    }

    /// <summary>Changes whenever <see cref="World"/> does: caches of derived values compare this number.</summary>
    public int Version
    {
        get
        {
            if (outdated)
                Refresh();
            return version;
        }
    }

    /// <summary>Walks the children in order; they must not come or go meanwhile.</summary>
    public List<Transform>.Enumerator GetEnumerator() => children.GetEnumerator();

    /// <summary>Hangs the object last under another one; null makes it a root of the scene.</summary>
    /// <param name="keepWorld">Whether it stays where it is seen; otherwise it keeps its local values.</param>
    public void SetParent(Transform? parent, bool keepWorld = false)
    {
        if (parent == Parent)
            return;
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"\"{Object}\" cannot hang below itself.");
        }

        if (Object.Dormant != (parent?.Object.Dormant ?? false))
            throw new InvalidOperationException($"\"{Object}\" cannot change between blueprint and scene; clone it.");

        var (position, rotation, scale) = (Position, Rotation, WorldScale);
        Leave();
        Join(parent);
        UiPanel.Shape++;
        if (keepWorld)
        {
            (Position, Rotation) = (position, rotation);
            var above = parent?.WorldScale ?? Vector3.One;
            LocalScale = new Vector3(Divide(scale.X, above.X), Divide(scale.Y, above.Y), Divide(scale.Z, above.Z));
        }
        Object.RefreshActive();
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    public Vector3 ToLocal(Vector3 world) => Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    internal void Join(Transform? parent)
    {
        Parent = parent;
        if (parent != null)
            parent.children.Add(this);
        else if (!Object.Dormant)
            Scene.Roots.Add(Object);
        Outdate();
    }

    internal void Leave()
    {
        if (Parent != null)
            Parent.children.Remove(this);
        else
            Scene.Roots.Remove(Object);
        Parent = null;
    }

    private static float Divide(float a, float b) => b == 0 ? a : a / b;

    // Whatever is outdated has only outdated children, so the walk ends there.
    internal void Outdate()
    {
        if (outdated)
            return;
        outdated = true;
        foreach (var child in children)
            child.Outdate();
    }

    private void Refresh()
    {
        world = Matrix4x4.CreateFromQuaternion(localRotation);
        world.X *= localScale.X;
        world.Y *= localScale.Y;
        world.Z *= localScale.Z;
        world.Translation = localPosition;
        if (Parent != null)
            world *= Parent.World;
        outdated = false;
        version++;
    }
}
