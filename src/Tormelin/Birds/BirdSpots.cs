namespace Tormelin;

/// <summary>Which perches are free, and which bird has which. A spot in a cage is one bird's home and never given to another.</summary>
internal sealed class BirdSpots
{
    private readonly List<Transform> availableSpots = [], priorityList = [];
    private readonly Dictionary<WidgetItem, Transform> unavailableSpots = [], parentSpotByWidget = [];

    /// <param name="isNew">New spots are handed out before all others.</param>
    public void Add(IReadOnlyList<Transform> spots, bool isNew)
    {
        availableSpots.AddRange(spots);
        if (isNew)
            priorityList.AddRange(spots);
    }

    /// <summary>They are gone, also as homes.</summary>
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

    /// <summary>A new spot if there is one, else any free one or its home; the old one only if there is no other.</summary>
    public Transform? HandleRequestAvailableSpotEvent(WidgetItem bird, Transform? oldSpot)
    {
        if (HandleRequestPrioritySpotEvent(bird, oldSpot) is { } waiting)
            return waiting;

        Release(bird);
        var home = parentSpotByWidget.GetValueOrDefault(bird);
        int count = availableSpots.Count + (home == null ? 0 : 1);
        if (count == 0)
            return null;

        Transform spot;
        do
            spot = Rnd.Range(0, count) is var number && number < availableSpots.Count ? availableSpots[number] : home!;
        while (spot == oldSpot && count > 1);
        return Take(bird, spot);
    }

    public Transform? HandleRequestPrioritySpotEvent(WidgetItem bird, Transform? oldSpot)
    {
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
