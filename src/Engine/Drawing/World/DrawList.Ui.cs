using System.Numerics;

namespace Engine;

/// <remarks>Pictures and particles below the UI root are no business of the cameras: each is drawn with the panel it hangs in.</remarks>
internal static partial class DrawList
{
    private static readonly List<int> InUi = [];

    // An order apart from that of the cameras, which is still being walked while panels in the world are drawn.
    private static readonly DrawOrder UiOrder = new();

    /// <param name="behind">Those with a queue below the usual one, which lie behind the panel's widgets; else the others.</param>
    public static void DrawIn(UiPanel panel, bool behind, IBackend target, in Matrix4x4 view)
    {
        if (InUi.Count == 0)
            return;
        UiOrder.Clear();
        foreach (int i in InUi)
        {
            ref var item = ref items[i];
            if (!item.Enabled || item.Queue < Material.DefaultQueue != behind || item.Transform.Object.GetAbove<UiPanel>() != panel)
                continue;
            item.SeenFrame = Time.Frame;
            UiOrder.Add(item.Queue, item.Depth, i);
        }
        Submit(UiOrder, target, view);
    }

    private static bool IsInUi(Transform place)
    {
        if (UiRoot.Current is not { } root)
            return false;
        for (var at = place; at != null; at = at.Parent)
        {
            if (at == root.Transform)
                return true;
        }

        return false;
    }
}
