/*
 * Keeps a slot for each drawable and, at four times the slot's index, its four corners. Drawables
 * enter and leave through Add and Remove, and their Place is the slot's index. Refresh has to run
 * before Draw: it measures again what has moved or changed. Draw then picks for one camera what it
 * sees, and Submit sorts that and hands it to the backend, as it does for the panels of the UI.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// Everything that cameras can see, in order of creation. Corners are worked out again only for what has moved or changed,
/// so most of a frame is a walk through memory that lies in a row.
/// </summary>
internal static partial class DrawList
{
    private static readonly DrawOrder Order = new();

    private static DrawItem[] items = new DrawItem[1024];
    private static Vertex[] corners = new Vertex[4 * 1024];
    private static int count, gone;

    /// <summary>Some mesh or material is not what it was: all looks have to be compared.</summary>
    public static bool LooksChanged { get; set; }

    public static void Add(IDrawable drawable)
    {
        if (count == items.Length)
        {
            // Both arrays grow together, four corners to a slot: 1024 full slots become 2048, with
            // 8192 corners.
            Array.Resize(ref items, count * 2);
            Array.Resize(ref corners, count * 8);
        }
        drawable.Place = count;
        items[count++] = new DrawItem { Source = drawable, Transform = drawable.Transform, Version = -1, SeenFrame = -1 };
    }

    public static void Remove(IDrawable drawable)
    {
        if (drawable.Place < 0)
            return;
        // The empty slot is not enabled, so the walks skip it, and the places of the others stay
        // valid until CloseGaps.
        items[drawable.Place] = default;
        drawable.Place = -1;
        gone++;
    }

    public static void Enable(IDrawable drawable, bool on)
    {
        if (drawable.Place >= 0)
            items[drawable.Place].Enabled = on;
    }

    public static void Changed(IDrawable drawable)
    {
        if (drawable.Place >= 0)
            items[drawable.Place].Version = -1;
    }

    public static bool WasVisible(IDrawable drawable) => drawable.Place >= 0 && items[drawable.Place].SeenFrame >= Time.Frame - 1;

    /// <summary>Brings everything up to date, once before the cameras look.</summary>
    public static void Refresh()
    {
        ParticleSystem.MoveAll();
        Wind.Blow();
        // With 400 slots it takes 101 empty ones. This comes before InUi is filled, since that
        // holds indices which closing gaps would shift.
        if (gone > 64 && gone > count / 4)
            CloseGaps();
        bool compare = LooksChanged;
        // Reset before the walk, so that a change made while measuring is still noticed in the
        // next frame.
        LooksChanged = false;
        InUi.Clear();
        for (int i = 0; i < count; i++)
        {
            ref var item = ref items[i];
            if (!item.Enabled)
                continue;
            int version = item.Transform.Version;
            // Looks are compared only after some mesh or material changed; Changed gets its
            // drawable in here by setting the version to -1.
            if (version != item.Version || compare && item.Source!.Look != item.Look)
            {
                (item.Version, item.Look) = (version, item.Source!.Look);
                item.Depth = item.Transform.World.M43;
                // Layer 0 shares no bit with a camera's mask, which keeps what hangs in the UI out
                // of Draw.
                item.Layer = IsInUi(item.Transform) ? 0 : Layers.Bit(item.Transform.Object.Layer);
                item.Source.Measure(ref item, corners.AsSpan(i * 4, 4));
            }
            if (item.Layer == 0 && item.Source is not UiPanel)
                InUi.Add(i);
        }
    }

    public static void Draw(IBackend target, Camera camera)
    {
        var (view, soon, mask, near) = (camera.View, camera.Foresee(), camera.Mask, camera.Transform.Position.Z + camera.Near);
        // Both limits are depths in the world: a camera at z -10 with Near 0.3 and Far 4000 sees
        // from -9.7 to 3990.
        float far = near - camera.Near + camera.Far;
        Order.Clear();
        for (int i = 0; i < count; i++)
        {
            ref var item = ref items[i];
            if (!item.Enabled || (item.Layer & mask) == 0 || !item.Bounds.Meets(soon) || item.Depth < near || item.Depth > far)
                continue;
            if (!item.Bounds.Meets(view))
            {
                // Not in view yet but perhaps soon: the backend is told of the texture, and
                // nothing is drawn or marked as seen.
                if (item.Texture != null)
                    target.Expect(item.Texture);
                continue;
            }
            item.SeenFrame = Time.Frame;
            Order.Add(item.Queue, item.Depth, i);
        }
        var projection = camera.Projection();
        target.SetCamera(projection);
        Submit(Order, target, projection);
    }

    private static void Submit(DrawOrder order, IBackend target, in Matrix4x4 view)
    {
        order.Sort();
        for (int i = 0; i < order.Count; i++)
        {
            int place = order[i];
            ref readonly var item = ref items[place];
            if (item.Texture is not { } texture)
                item.Source!.Draw(target, view);
            else if (item.SwayTop == 0 && item.Drift == 0)
                target.DrawQuad(texture, corners.AsSpan(place * 4, 4));
            else
                Wind.Draw(target, item, corners.AsSpan(place * 4, 4));
        }
    }

    private static void CloseGaps()
    {
        int to = 0;
        for (int from = 0; from < count; from++)
        {
            if (items[from].Source is { } source)
            {
                // As to never passes from, this overwrites only slots already moved or empty, and
                // the order of creation stays.
                items[to] = items[from];
                corners.AsSpan(from * 4, 4).CopyTo(corners.AsSpan(to * 4));
                source.Place = to++;
            }
        }

        items.AsSpan(to, count - to).Clear();
        (count, gone) = (to, 0);
    }
}
