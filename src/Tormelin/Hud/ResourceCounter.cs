using System.Numerics;

namespace Tormelin;

/// <summary>
/// Writes how much the player has of a resource into the label "label" below it. When the coins that fly to it arrive, its
/// icon jumps and it counts up.
/// </summary>
public sealed class ResourceCounter : SceneScript
{
    private const float CountSeconds = 0.4f, JumpSeconds = 0.3f, JumpScale = 1.25f;

    /// <summary>The resource's asset.</summary>
    public string Asset = "";

    private readonly I18nPlaceholders values = [];
    private DialogueBase? window;
    private ResourceDefinition? resource;
    private UiLabel label = null!;
    private RewardCounter target = null!;
    private long stock, shown, countedFrom;
    private double? earned;
    private float counted;

    protected override void OnCreate()
    {
        window = Object.GetAbove<DialogueBase>(inactive: true);
        label = Object.FindBelow("label", inactive: true)!.Get<UiLabel>()!;
        target = Object.GetBelow<RewardCounter>(inactive: true)!;
    }

    /// <summary>What was paid while a window hid the counter is gone when it comes back, and what was on its way has arrived.</summary>
    protected override void OnEnable()
    {
        (earned, counted) = (null, 0);
        if (resource != null && window is { HasFacade: true, Facade: var facade })
            Show(stock = Math.Min(stock, facade.ItemManager.Resources.GetStock(resource)));
    }

    protected override void OnStart() => OnUpdate();

    protected override void OnUpdate()
    {
        if (window is not { HasFacade: true, Facade: var facade })
            return;

        bool isNew = resource == null;
        resource ??= facade.DefinitionManager.Resources.Entries.First(definition => definition.Asset == Asset);
        long now = facade.ItemManager.Resources.GetStock(resource);
        if (isNew)
            Show(stock = now);
        else if (now != stock)
            Follow(now);
        else if (shown != stock)
            Count();
    }

    private void Follow(long now)
    {
        // What was paid is gone at once, what was earned may still be on its way. More coins do not hold up those before them.
        if (now < stock)
        {
            (earned, counted) = (null, 0);
        }
        else if (earned == null)
        {
            // While it waits it shows a sum that the player has had, not one on the way there.
            Show(stock);
            earned = Time.Now;
        }

        (countedFrom, stock) = (shown, now);
    }

    private void Count()
    {
        if (earned is { } time)
        {
            if (target.Awaits(time))
                return;

            (earned, counted) = (null, 0);
            target.Transform.LocalScale = new Vector3(JumpScale);
            TweenScale.Begin(target.Object, JumpSeconds, Vector3.One);
        }

        counted += Time.Delta;
        // Rounded up: a single gem, or a new level, is there as soon as it arrives.
        double share = Math.Min(counted / CountSeconds, 1);
        Show(countedFrom + (long)Math.Ceiling((stock - countedFrom) * share));
    }

    private void Show(long amount)
    {
        if (amount == shown && label.Text.Length > 0)
            return;

        shown = amount;
        values["amount"] = amount;
        label.Text = window!.Facade.I18nManager.GetFormatted("{amount:N0}", values);
    }
}
