using System.Numerics;

namespace Vorn.Scenic;

public sealed partial class UIRepositionGrid
{
    private void PlaceMeasured()
    {
        int perLine = MaxPerLine >= 1 ? MaxPerLine : Math.Max(1, cells.Count);
        float across = 0;
        for (int from = 0; from < cells.Count; from += perLine)
            across += PlaceLine(from, Math.Min(cells.Count, from + perLine), across) + Space;
    }

    /// <param name="across">Where the line lies.</param>
    /// <returns>How much room it takes there.</returns>
    private float PlaceLine(int from, int to, float across)
    {
        float length = Space * (to - from - 1), thickness = 0;
        for (int i = from; i < to; i++)
        {
            var size = Measure(cells[i]);
            length += IsHorizontal ? size.X : size.Y;
            thickness = Math.Max(thickness, IsHorizontal ? size.Y : size.X);
        }

        float at = 0;
        for (int i = from; i < to; i++)
        {
            var size = Measure(cells[i]);
            Place(cells[i], Arrangement switch
            {
                ArrangementType.HorizontalLeft => new(at - length + size.X / 2, -across),
                ArrangementType.HorizontalRight => new(at + size.X / 2, -across),
                ArrangementType.HorizontalCentered => new(at - length / 2 + size.X / 2, -across),
                ArrangementType.VerticalUp => new(across, length - at),
                ArrangementType.VerticalDown => new(across, -at),
                _ => new(across, length / 2 - size.Y / 2 - at),
            });
            at += (IsHorizontal ? size.X : size.Y) + Space;
        }

        return thickness;
    }

    private Vector2 Measure(Transform cell) =>
        UiWidget.BoundsBelow(Transform, cell) is { } bounds ? new(bounds.Width, bounds.Height) : Vector2.Zero;
}
