using System.Globalization;

namespace Tormelin;

/// <summary>
/// Writes how much the player has of a resource into the label "label" below it. It counts up when the coins that fly to
/// it have arrived.
/// </summary>
public sealed class ResourceCounter : SceneScript
{
    private const float FlightSeconds = 0.7f, CountSeconds = 0.5f;

    /// <summary>The resource's asset.</summary>
    public string Asset = "";

    private DialogueBase? window;
    private ResourceDefinition? resource;
    private UiLabel label = null!;
    private long stock = long.MinValue, shown, countedFrom;
    private float sinceChange;

    protected override void OnCreate()
    {
        window = Object.GetAbove<DialogueBase>(inactive: true);
        label = Object.FindBelow("label", inactive: true)!.Get<UiLabel>()!;
    }

    protected override void OnUpdate()
    {
        if (window is not { HasFacade: true, Facade: var facade })
            return;

        resource ??= facade.DefinitionManager!.Resources.Entries.First(definition => definition.Asset == Asset);
        long now = facade.ItemManager!.Resources.GetStock(resource);
        if (now != stock)
        {
            // What was paid is gone at once.
            sinceChange = now > stock && stock != long.MinValue ? -FlightSeconds : 0;
            countedFrom = stock == long.MinValue ? now : shown;
            stock = now;
            Show(countedFrom);
        }
        else if (shown != stock)
        {
            sinceChange += Time.Delta;
            Show(countedFrom + (long)((stock - countedFrom) * Math.Clamp(sinceChange / CountSeconds, 0, 1)));
        }
    }

    private void Show(long amount)
    {
        if (amount == shown && label.Text.Length > 0)
            return;

        shown = amount;
        label.Text = amount.ToString("N0", CultureInfo.CurrentCulture);
    }
}
