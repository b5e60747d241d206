namespace Tormelin;

public static class TileObjectPointer
{
    private const float GlideSeconds = 0.75f;

    /// <summary>The camera glides to something that stands, and an arrow shows it for a moment.</summary>
    public static void PointAt(this IScenicModuleMediator mediator, TileObjectItem item)
    {
        mediator.GlideTo(item, GlideSeconds);
        mediator.View.SendNotification(
            new ScenicIngameIconOneShotItemNotification { Item = item, Asset = TutorialStepBase.Arrow, Offset = new(0, -2, 0) });
    }

    /// <summary>To its middle, so that a castle too has room for what is shown above it.</summary>
    public static void GlideTo(this IScenicModuleMediator mediator, TileObjectItem item, float seconds)
    {
        float height = mediator.Facade.RepresentationManager is var shown && shown.ContainsItemRepresentation(item)
            ? shown.GetItemRepresentation(item)?.Size.Y ?? 0
            : 0;
        mediator.View.SendNotification(new ScenicCameraFocusTileObjectNotification
        {
            TileObjectItem = item,
            Offset = ScenicConfig.IsometricTransform.SpaceToScreen(new(0, height / 2, 0)),
            Duration = seconds,
        });
    }
}
