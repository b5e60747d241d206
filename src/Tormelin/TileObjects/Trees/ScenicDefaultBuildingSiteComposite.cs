using static Vorn.Scenic.ViewEventAction;

namespace Tormelin;

public sealed class ScenicDefaultBuildingSiteComposite : ScenicDefaultBuildingSiteBaseComposite
{
    protected override ViewEventAction[] EventActions => [Apply, Cancel, Rotate, Destruct];
}
