/*
 * Switches the glitter on while the bridge's current offer has the state OK, checking again
 * whenever the bridge reports updated offers.
 */
namespace Tormelin;

/// <summary>The well on the playfield. It glitters while a coin waits to be tossed.</summary>
public sealed class TileObjectFortuneWheel : TileObjectDisplayObject
{
    public SceneObject? CoinsAvailable;

    private FortuneWheelBridge? bridge;

    public void SetBridge(FortuneWheelBridge? bridge)
    {
        // Leaves the old bridge first, so that only the current one can trigger checks; null
        // switches the glitter off.
        this.bridge?.OffersUpdatedEvent -= CheckExecuteOffer;
        this.bridge = bridge;
        bridge?.OffersUpdatedEvent += CheckExecuteOffer;
        CheckExecuteOffer();
    }

    public void CheckExecuteOffer() => ShowParticleEffect(bridge?.ExecuteOffer?.State == OfferState.OK);

    public void ShowParticleEffect(bool show) => CoinsAvailable?.SetActive(show);

    protected override void OnDestroy() => bridge?.OffersUpdatedEvent -= CheckExecuteOffer;
}
