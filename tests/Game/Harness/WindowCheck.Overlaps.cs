/*
 * Finds faults between the widgets of a window: a text or control under a sheet, two texts printed
 * over each other, a text beside its frame. OverlapFaults lists what can be seen in drawing order,
 * with its visible box in pixels, and compares each label and control with whatever comes later in
 * the list. Faults adds the results to those of the single objects.
 */
namespace Tormelin.Tests;

/// <remarks>Here: what the widgets of a window do to each other.</remarks>
internal sealed partial class WindowCheck
{
    /// <summary>Of the size of its letters: the room above and below a text that holds hardly any ink.</summary>
    private const float Leading = 0.3f;

    /// <summary>Parts that are meant to hide what lies below them: a stall's shutter, the chosen letter of the post.</summary>
    private static readonly string[] lids = ["/waiting/shutter", "post_overview/stage/window/chosen"];

    private static bool IsLid(UiWidget widget) =>
        ScreenPlace.PathOf(widget.Object) is var path && lids.Any(lid => path.EndsWith(lid, StringComparison.Ordinal));

    /// <summary>
    /// The alphas of the widget and of every panel from its own object upwards are multiplied. A
    /// picture with colour alpha 230 counts as opaque alone (0.902), but not in a panel of 0.95
    /// (0.857). A label's colour is left out.
    /// </summary>
    private static bool IsOpaque(UiWidget widget)
    {
        float alpha = widget.Alpha * (widget is UiLabel ? 1 : widget.Color.A / 255f);
        for (var item = widget.Object; item != null; item = item.Parent)
            alpha *= item.Get<UiPanel>()?.Alpha ?? 1;
        return alpha > 0.9f;
    }

    /// <summary>In pixels.</summary>
    private static float LetterSize(UiLabel label) =>
        label.PrintedFontSize * Math.Abs(label.Transform.WorldScale.Y / UiRoot.Current!.Transform.WorldScale.Y) * UiRoot.PixelsPerUnit;

    /// <summary>
    /// At a printed size of 20 the leading is 6, so a box from 0 to 24 shrinks to 6 to 18 before it
    /// is turned into pixels. Lines set closely therefore don't count as touching.
    /// </summary>
    private static Rect Ink(UiLabel label)
    {
        var (box, leading) = (label.PrintedBox, Leading * label.PrintedFontSize);
        return ScreenPlace.Of(box with { Bottom = box.Bottom + leading, Top = box.Top - leading }, label.Transform);
    }

    /// <summary>What its panel lets be seen of it.</summary>
    private static Rect Seen(UiWidget widget) =>
        (widget is UiLabel label ? Ink(label) : ScreenPlace.Of(widget.Box, widget.Transform))
        .Common(ScreenPlace.ClipOf(widget.Object) ?? ScreenPlace.Whole);

    /// <summary>Stretched pictures are sheets, frames and buttons; others may have any shape.</summary>
    private static bool IsSheet(UiWidget widget) =>
        widget is UiSprite sprite && sprite.Knows(sprite.SpriteName) && sprite.Picture!.Border != default;

    private IEnumerable<(SceneObject Item, string Fault)> OverlapFaults()
    {
        // Sorted by the depth of the panel first and of the widget second, so a later entry lies
        // above an earlier one. The checks below depend on that order.
        var drawn = Checked(window).SelectMany(item => item.GetAll<UiWidget>())
            .Where(widget => widget is { Enabled: true, Panel: not null } and not (UiSpace or UiBackdrop or UiLabel { Text: "" }))
            .Where(IsOpaque).GroupBy(widget => widget.Panel!).OrderBy(panel => panel.Key.Depth)
            .SelectMany(panel => panel.OrderBy(widget => widget.Depth))
            .Select(widget => (Widget: widget, Box: Seen(widget))).Where(it => it.Box is { Width: > 0, Height: > 0 }).ToList();
        // Stays null in a window without such a sheet; the check for texts beside the window is
        // then skipped.
        var frame = drawn.Find(it => it.Widget.Object.Name == "window" && IsSheet(it.Widget)).Widget?.Object;
        foreach (var (index, (widget, box)) in drawn.Index())
        {
            // Other pictures are only looked at as something that covers or carries these.
            if (widget is not UiLabel && !IsControl(widget.Object))
                continue;

            var above = drawn.Skip(index + 1).Where(it => it.Box.Meets(box)).ToList();
            // Under a lid a widget is excused from all checks that follow, not just from being
            // hidden.
            if (above.Exists(it => it.Box.Contains(box.Center) && IsLid(it.Widget)))
                continue;

            foreach (var (other, otherBox) in above)
            {
                // Only the middle counts, so a sheet may cover an edge. A sheet within the
                // widget's own object, such as a button's face, hides nothing.
                if (otherBox.Contains(box.Center) && IsSheet(other) && !other.Object.IsWithin(widget.Object))
                    yield return (widget.Object, $"is hidden by \"{ScreenPlace.PathOf(other.Object)}\"");
                // The boxes already meet, so the shared width decides: at one pixel per unit,
                // texts that share 3 pixels are a fault and those that share 2 are not.
                if (widget is UiLabel label && other is UiLabel second && box.Common(otherBox).Width > Slack * UiRoot.PixelsPerUnit)
                    yield return (widget.Object, $"\"{label.Text}\" and \"{second.Text}\" are printed over each other");
            }

            // Searches the whole list, below and above: a single picture that touches the text is
            // enough to carry it.
            if (widget is UiLabel loose && frame != null && widget.Object.IsWithin(frame)
                && !drawn.Exists(it => it.Widget is not UiLabel && it.Box.Meets(box)))
            {
                yield return (widget.Object, $"lies beside its window: \"{loose.Text}\"");
            }
        }
    }
}
