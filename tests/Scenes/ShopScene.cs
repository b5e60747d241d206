namespace Tormelin.Scenes;

public sealed class ShopScene() : WindowScene("Samples/shop");
