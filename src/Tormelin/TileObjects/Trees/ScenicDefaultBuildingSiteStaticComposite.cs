namespace Tormelin;

/// <summary>Stays where it is.</summary>
public sealed class ScenicDefaultBuildingSiteStaticComposite : ScenicDefaultBuildingSiteBaseComposite
{
    protected override ViewEventAction[] EventActions => [];
}
