namespace Tormelin.Scenes;

public sealed class RewardsScene() : WindowScene("Samples/rewards");
