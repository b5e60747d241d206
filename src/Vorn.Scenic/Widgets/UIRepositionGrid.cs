using System.Numerics;

namespace Vorn.Scenic;

/// <summary>Lays its children out in lines, and again whenever one of them comes, goes or changes its size.</summary>
public sealed partial class UIRepositionGrid : SceneScript
{
    public ArrangementType Arrangement = ArrangementType.HorizontalRight;

    /// <summary>0 puts all into one line.</summary>
    public int MaxPerLine;

    public float CellWidth = 200, CellHeight = 200;

    /// <summary>Between children that are measured.</summary>
    public float Space;

    public bool AutoReposition = true;

    /// <summary>Lays the children out at the end of the frame.</summary>
    public bool RepositionNow;

    /// <summary>By the children's names.</summary>
    public bool Sorted;

    public bool HideInactive = true;

    /// <summary>Each child takes the room it needs, not that of a cell.</summary>
    public bool CalculateCellSize;

    /// <summary>How often the grid looks by itself; 0 is never.</summary>
    public float UpdatesPerSecond = 1.5f;

    private readonly List<Transform> cells = [];
    private Action? repositionCallback;
    private double lastUpdate;

    /// <summary>Horizontal lines run downward, vertical ones to the right.</summary>
    public enum ArrangementType
    {
        HorizontalLeft = 0,
        HorizontalRight = 1,
        HorizontalCentered = 2,
        VerticalUp = 3,
        VerticalDown = 4,
        VerticalCentered = 5,
    }

    private bool IsHorizontal => Arrangement <= ArrangementType.HorizontalCentered;

    /// <param name="callback">Called once, after the next time.</param>
    public void Reposition(Action callback)
    {
        repositionCallback = callback;
        Reposition();
    }

    public void Reposition()
    {
        LayOut();
        RepositionNow = false;
        if (Object.Parent?.GetAbove<UIRepositionGrid>(inactive: true) is { AutoReposition: true } outer)
            outer.Reposition();
        Object.GetAbove<UiScrollView>()?.UpdateBars(recalculate: true);

        var callback = repositionCallback;
        repositionCallback = null;
        callback?.Invoke();
    }

    public void DestroyChildren() => Object.DestroyAllChildren();

    /// <summary>Something below has changed.</summary>
    public void RefreshParentMessage() => RepositionNow |= AutoReposition;

    protected override void OnEnable()
    {
        // Before the first frame, so that what is pinned to its frame does not lag behind.
        if (Packs)
            LayOut();
    }

    protected override void OnStart() => Reposition();

    protected override void OnLateUpdate()
    {
        if (RepositionNow)
        {
            Reposition();
        }
        else if (Packs || (UpdatesPerSecond > 0 && Time.Now - lastUpdate > 1 / UpdatesPerSecond))
        {
            lastUpdate = Time.Now;
            LayOut();
        }
    }

    private void LayOut()
    {
        cells.Clear();
        foreach (var child in Transform)
        {
            if (!HideInactive || child.Object.ActiveSelf || child.Object.Get<UiDragScroll>() is { OutOfSight: true })
                cells.Add(child);
        }

        if (Sorted)
            cells.Sort(SortByName);
        if (Packs)
            PlacePacked();
        else if (CalculateCellSize)
            PlaceMeasured();
        else
            PlaceInCells();
    }

    private static int SortByName(Transform a, Transform b) => string.CompareOrdinal(a.Object.Name, b.Object.Name);

    private void PlaceInCells()
    {
        int perLine = MaxPerLine >= 1 ? MaxPerLine : int.MaxValue;
        float last = Math.Max(0, Math.Min(cells.Count, perLine) - 1);
        for (int i = 0; i < cells.Count; i++)
        {
            var (line, at) = Math.DivRem(i, perLine);
            Place(cells[i], Arrangement switch
            {
                ArrangementType.HorizontalLeft => new(CellWidth * (at - last), -CellHeight * line),
                ArrangementType.HorizontalRight => new(CellWidth * at, -CellHeight * line),
                ArrangementType.HorizontalCentered => new(CellWidth * (at - last / 2), -CellHeight * line),
                ArrangementType.VerticalUp => new(CellWidth * line, CellHeight * (last - at)),
                ArrangementType.VerticalDown => new(CellWidth * line, -CellHeight * at),
                _ => new(CellWidth * line, CellHeight * (last / 2 - at)),
            });
        }
    }

    private static void Place(Transform cell, Vector2 at) => cell.LocalPosition = new Vector3(at, cell.LocalPosition.Z);
}
