/*
 * Keeps the balance and lets its label run after it. Add changes Amount at once, so whoever checks
 * a price sees the true sum, while OnUpdate moves the shown number there within half a second.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace Tormelin.Scenes;

/// <summary>The counter of the player's coins. It counts up and down to what he has.</summary>
internal sealed class Purse : SceneScript
{
    private const float SecondsPerChange = 0.5f;

    private readonly Curve beat = Curve.Parse("0 0 0 1, 1 1 -6 0");
    private UiLabel label = null!;
    private SceneObject icon = null!;
    private int shown, before;
    private double changed;

    public int Amount { get; private set; } = 24_850;

    /// <summary>Where coins fly to.</summary>
    public Vector3 Place => icon.Transform.Position;

    public void Add(int coins)
    {
        (before, changed) = (shown, Time.Now);
        Amount += coins;
        var swell = TweenScale.Begin(icon, 0.25f, Vector3.One);
        (swell.From, swell.Curve) = (new Vector3(1.3f, 1.3f, 1), beat);
    }

    protected override void OnCreate()
    {
        label = Object.FindBelow("label", inactive: true)!.Get<UiLabel>()!;
        icon = Object.FindBelow("icon", inactive: true)!;
        shown = Amount;
    }

    protected override void OnUpdate()
    {
        if (shown == Amount)
            return;
        float way = Math.Min(1, (float)(Time.Now - changed) / SecondsPerChange);
        // Half way from 24,850 to 24,895 it shows 24,872; at the end it takes Amount itself, which
        // stops the counting.
        shown = way < 1 ? before + (int)((Amount - before) * way) : Amount;
        label.Text = shown.ToString("N0", CultureInfo.InvariantCulture);
    }
}
