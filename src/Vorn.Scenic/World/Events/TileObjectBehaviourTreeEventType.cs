namespace Vorn.Scenic;

public enum TileObjectBehaviourTreeEventType
{
    Undefined = 0,
    Focused = 1,
    Unfocused = 2,
    ViewStateChanged = 3,
    ActionStateChanged = 4,
    Selected = 5,
}
