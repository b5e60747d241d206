namespace Tormelin.Scenes;

public sealed class ShopScene() : WindowScene(Hud)
{
    protected override void Build()
    {
        base.Build();
        Market.Open();
    }
}
