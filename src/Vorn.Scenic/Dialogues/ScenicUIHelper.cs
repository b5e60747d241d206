using System.Numerics;

namespace Vorn.Scenic;

public static class ScenicUIHelper
{
    private static readonly Dictionary<int, SceneObject> blueprintHolders = [];

    /// <summary>The place in a text where the picture stands.</summary>
    public static string GetIconString(string asset) => $"{{{asset}}}";

    /// <summary>Hours, minutes and seconds: "25:01:01".</summary>
    public static string GetTimeString(long seconds) =>
        FormattableString.Invariant($"{seconds / 3600}:{seconds % 3600 / 60:00}:{seconds % 60:00}");

    /// <summary>The offer's own name, or that of the thing it offers.</summary>
    public static string GetOfferLocalizationTag(OfferDefinition offerDefinition) =>
        offerDefinition.LocalizationTag.Length > 0
            ? offerDefinition.LocalizationTag
            : offerDefinition.OfferedDefinition?.LocalizationTag ?? "";

    /// <summary>A copy of the template, or an empty object, on the parent's layer.</summary>
    /// <param name="cloneTransform">Whether the copy lies, turns and scales like the template.</param>
    public static SceneObject CreateChild(SceneObject parent, SceneObject? template, bool cloneTransform = false)
    {
        if (template == null)
            return new SceneObject("object", parent);

        var child = template.Clone(parent);
        child.Layer = parent.Layer;
        ShareDepth(child, parent);
        if (!cloneTransform)
            child.ResetTransform();
        child.SetActive(true);
        return child;
    }

    /// <summary>Lists above the object close the gap, or make room.</summary>
    public static void SetActive(SceneObject sceneObject, bool state)
    {
        sceneObject.SetActive(state);
        NotifyStateChanged(sceneObject);
    }

    /// <summary>Lists above the object lay out their entries anew; only needed where its size has changed.</summary>
    public static void NotifyStateChanged(SceneObject sceneObject)
    {
        for (var above = sceneObject; above != null; above = above.Parent)
            above.Get<UIRepositionGrid>()?.RefreshParentMessage();
    }

    public static void ResetTransform(this SceneObject sceneObject) =>
        (sceneObject.Transform.LocalPosition, sceneObject.Transform.LocalRotation, sceneObject.Transform.LocalScale) =
            (Vector3.Zero, Quaternion.Identity, Vector3.One);

    /// <summary>Templates in a window are only there to be copied: nobody may count them, load them or destroy them with a list.</summary>
    public static void HideBlueprints(params ReadOnlySpan<SceneObject?> objects)
    {
        foreach (var template in objects)
        {
            // A blueprint of its own hangs nowhere and is never seen.
            if (template?.Parent == null)
                continue;

            template.SetActive(false);
            template.Transform.SetParent(GetBlueprintHolder(template.Layer).Transform);
        }
    }

    /// <summary>Widgets take the size of their picture, everything above them a place of whole units.</summary>
    public static void MakePixelPerfect(Transform transform)
    {
        if (transform.Object.Get<UiWidget>() is { } widget)
        {
            widget.MakePixelPerfect();
            return;
        }

        var position = transform.LocalPosition;
        transform.LocalPosition = new Vector3(MathF.Round(position.X), MathF.Round(position.Y), MathF.Round(position.Z));
        foreach (var child in transform)
            MakePixelPerfect(child);
    }

    private static SceneObject GetBlueprintHolder(int layer)
    {
        if (blueprintHolders.TryGetValue(layer, out var holder) && holder.Exists)
            return holder;

        holder = new SceneObject($"_Blueprints_{Layers.Name(layer)}") { Layer = layer };
        holder.SetActive(false);
        return blueprintHolders[layer] = holder;
    }

    /// <summary>Panels of the copy lie among those of its window, wherever the template has lain.</summary>
    private static void ShareDepth(SceneObject child, SceneObject parent)
    {
        if (parent.GetAbove<UiPanel>(inactive: true) is not { } outer)
            return;

        int window = outer.Depth - (outer.Depth % WidgetWindow.DepthsPerWindow);
        foreach (var panel in child.GetAllBelow<UiPanel>(inactive: true))
            panel.Depth = Math.Max(outer.Depth, window + (panel.Depth % WidgetWindow.DepthsPerWindow));
    }
}
