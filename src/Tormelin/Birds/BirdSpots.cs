namespace Tormelin;

/// <summary>Which perches are free, and which bird has which. A spot in a cage is one bird's home and never given to another.</summary>
internal sealed class BirdSpots
{
    /// <summary>How often it flies home: a grown town has a hundred perches, but its owner looks for the bird in its cage.</summary>
    private const float HomeShare = 0.75f;

    private readonly List<Transform> availableSpots = [], priorityList = [];
    private readonly Dictionary<WidgetItem, Transform> unavailableSpots = [], parentSpotByWidget = [];

    /// <summary>The spots of a building that has just been tapped: a bird takes one of them only if there is no other.</summary>
    public IReadOnlyList<Transform> Startled { get; set; } = [];

    /// <param name="isNew">New spots are handed out before all others.</param>
    public void Add(IReadOnlyList<Transform> spots, bool isNew)
    {
        availableSpots.AddRange(spots);
        if (isNew)
            priorityList.AddRange(spots);
    }

    /// <summary>The spots have left the playfield: no bird may sit or live there any more.</summary>
    public void Remove(IReadOnlyList<Transform> spots)
    {
        availableSpots.RemoveAll(spots.Contains);
        priorityList.RemoveAll(spots.Contains);
        Drop(unavailableSpots);
        Drop(parentSpotByWidget);

        void Drop(Dictionary<WidgetItem, Transform> spotByBird)
        {
            foreach (var (bird, spot) in spotByBird)
            {
                if (spots.Contains(spot))
                    spotByBird.Remove(bird);
            }
        }
    }

    /// <summary>Gives a bird without a home the first spot of its cage that is nobody's.</summary>
    public void SettleIn(WidgetItem bird, IReadOnlyList<Transform> cage)
    {
        if (cage.FirstOrDefault(spot => !parentSpotByWidget.ContainsValue(spot)) is { } home)
            parentSpotByWidget.TryAdd(bird, home);
    }

    public void Forget(WidgetItem bird)
    {
        Release(bird);
        parentSpotByWidget.Remove(bird);
    }

    public Transform? HandleRequestHomeSpotEvent(WidgetItem bird, Transform? oldSpot) => parentSpotByWidget.GetValueOrDefault(bird);

    /// <summary>A new spot if there is one, else its home or any free one; the old one only if there is no other.</summary>
    public Transform? HandleRequestAvailableSpotEvent(WidgetItem bird, Transform? oldSpot)
    {
        if (HandleRequestPrioritySpotEvent(bird, oldSpot) is { } waiting)
            return waiting;

        Release(bird);
        var home = parentSpotByWidget.GetValueOrDefault(bird);
        int count = availableSpots.Count + (home == null ? 0 : 1);
        if (count == 0)
            return null;

        bool isHomesick = Rnd.Value < HomeShare;
        var (best, lowestLot) = (oldSpot, float.MaxValue);
        for (int i = 0; i < count; i++)
        {
            var spot = i < availableSpots.Count ? availableSpots[i] : home!;
            float lot = Rnd.Value + (spot == oldSpot ? 4 : Startled.Contains(spot) ? 2 : 0) - (isHomesick && spot == home ? 1 : 0);
            if (lot < lowestLot)
                (best, lowestLot) = (spot, lot);
        }

        return Take(bird, best!);
    }

    public Transform? HandleRequestPrioritySpotEvent(WidgetItem bird, Transform? oldSpot)
    {
        if (Startled.Count > 0)
            priorityList.RemoveAll(Startled.Contains);
        if (priorityList is not [var spot, ..])
            return null;

        priorityList.RemoveAt(0);
        Release(bird);
        return Take(bird, spot);
    }

    private Transform Take(WidgetItem bird, Transform spot)
    {
        if (availableSpots.Remove(spot))
            unavailableSpots[bird] = spot;
        return spot;
    }

    private void Release(WidgetItem bird)
    {
        if (unavailableSpots.Remove(bird, out var spot))
            availableSpots.Add(spot);
    }
}
