/*
 * Turns a mesh and its material into vertices in the world, which happens in Measure and not on
 * every draw. A plain quad goes into the list's corners and is drawn from there; other shapes fill
 * this component's own array, which Draw sends with the mesh's triangles. A replaced mesh or
 * material is reported through Set, while one changed in place shows in Look.
 */
using System.Numerics;

namespace Engine;

/// <summary>Shows a mesh. Copies of an object share mesh and material until one of them wants its own.</summary>
public sealed class MeshRenderer : Renderer
{
    private static readonly Mesh Nothing = new();
    private static readonly Material Plain = new();

    [Kept] private Mesh mesh = Nothing;
    [Kept] private Material material = Plain;
    private Vertex[] vertices = [];

    public Mesh SharedMesh { get => mesh; set => Set(ref mesh, value); }

    public Material SharedMaterial { get => material; set => Set(ref material, value); }

    /// <summary>This component's own: what is changed here shows nowhere else.</summary>
    public Mesh Mesh
    {
        get
        {
            // The copy has no owner yet, so it is claimed below; later calls return the same mesh
            // without copying.
            if (mesh.Owner != this)
                SharedMesh = mesh.Copy();
            mesh.Owner = this;
            return mesh;
        }
        set => SharedMesh = value;
    }

    /// <summary>This component's own: what is changed here shows nowhere else.</summary>
    public Material Material
    {
        get
        {
            if (material.Owner != this)
                SharedMaterial = material.Copy();
            material.Owner = this;
            return material;
        }
        set => SharedMaterial = value;
    }

    /// <summary>That of the material; setting it makes the material this component's own.</summary>
    public override int Queue { get => material.Queue; set => Material.Queue = value; }

    public override Box Bounds => mesh.Bounds.Within(Transform.World);

    /// <summary>
    /// The shift comes before the xor: mesh version 3 and material version 2 give 3 ^ 131072 =
    /// 131075.
    /// </summary>
    private protected override int Look => mesh.Version ^ material.Version << 16;

    private protected override void Measure(ref DrawItem item, Span<Vertex> corners)
    {
        item.Queue = material.Queue;
        item.Texture = null;
        var bounds = Bounds;
        item.Bounds = new Rect(bounds.Min.X, bounds.Min.Y, bounds.Max.X, bounds.Max.Y);
        if (material.Texture == null || mesh.Triangles.Length == 0)
        {
            // Without texture or triangles there is nothing to show, and empty bounds say so to
            // the list.
            item.Bounds = default;
        }
        else if (mesh.Vertices.Length == 4 && mesh.Triangles is [0, 1, 2, 2, 1, 3])
        {
            // A texture in the item makes the list draw the four corners itself, without calling
            // Draw.
            item.Texture = material.Texture;
            Fill(corners);
        }
        else
        {
            // The array is kept while the number of vertices stays the same.
            if (vertices.Length != mesh.Vertices.Length)
                vertices = new Vertex[mesh.Vertices.Length];
            Fill(vertices);
        }
    }

    private protected override void Draw(IBackend target) => target.DrawTriangles(material.Texture!, vertices, mesh.Triangles);

    private void Fill(Span<Vertex> to)
    {
        ref readonly var world = ref Transform.World;
        for (int i = 0; i < to.Length; i++)
        {
            var place = Vector3.Transform(mesh.Vertices[i], world);
            var color = mesh.Colors.Length > i ? mesh.Colors[i].Times(material.Color) : material.Color;
            // UV needs an entry for each vertex, while missing colours fall back to the
            // material's. With Scale 2 and Offset 0.25, a u of 0.5 becomes 1.25.
            to[i] = new Vertex(new Vector2(place.X, place.Y), mesh.UV[i] * material.Scale + material.Offset,
                material.Glows ? color.Glowing : color.Premultiplied);
        }
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        // Needed because swapping a mesh or material does not set LooksChanged, so Refresh would
        // not compare looks.
        Changed();
    }
}
