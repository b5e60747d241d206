namespace Engine;

/// <summary>A component that cameras see. It joins <see cref="DrawList"/> when it is created and leaves it when it is destroyed.</summary>
internal interface IDrawable
{
    Transform Transform { get; }

    /// <summary>Its number in the list; -1 while not there.</summary>
    int Place { get; set; }

    /// <summary>Changes with what it looks like, apart from the list's own notes.</summary>
    int Look { get; }

    /// <summary>Notes where it is and how it looks, whenever that has changed.</summary>
    /// <param name="corners">Those of a plain picture; whatever is more leaves the texture empty and draws itself.</param>
    void Measure(ref DrawItem item, Span<Vertex> corners);

    void Draw(IBackend target, in System.Numerics.Matrix4x4 view);
}
