using Common.Tree;

namespace Tormelin;

/// <summary>Can be seen, and nothing else.</summary>
public sealed class ScenicDefaultEmptyComposite : TileObjectCompositeBaseView
{
    public override Composite<object> Composite => AssetDecoratorContinue();
}
