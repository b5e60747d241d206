using Common.Tree;

namespace Vorn.Scenic;

/// <summary>
/// How one kind of tile object looks in each of its states, and what a tap on it does. One object serves all tile objects
/// of the kind: nodes read <see cref="Item"/> when they run and keep nothing. Trees only show and ask; the rules change.
/// </summary>
/// <remarks>
/// A tree begins with what is shown: such nodes see every event. Then comes one selector of what the tile object does, in
/// the order of precedence.
/// </remarks>
public abstract partial class TileObjectCompositeBaseView : IFacadeBehaviour, IViewBehaviour
{
    private const float SquashSeconds = 0.2f;

    private static readonly Curve SelectCurve = Rebound(-5);

    /// <summary>Set once, before the first run.</summary>
    public IScenicModuleMediator Mediator { get; set; } = null!;

    /// <summary>The tile object of the present run.</summary>
    public TileObjectItem Item { get; set; } = null!;

    public IView View => Mediator.View;

    public IController Controller => Mediator.Controller;

    public IModel Model => Mediator.Model;

    public ScenicViewProxy Facade => Mediator.Facade;

    /// <summary>A new tree each time it is read.</summary>
    public abstract Composite<object> Composite { get; }

    /// <summary>None before it has loaded.</summary>
    private IDisplayObject? DisplayObject =>
        Facade.RepresentationManager.ContainsItemRepresentation(Item) ? Facade.RepresentationManager.GetItemRepresentation(Item) : null;

    private PlayfieldItem ActivePlayfield => Model.RequireProxy<PlayfieldProxy>().ActivePlayfield!;

    /// <summary>It gives way under the finger.</summary>
    public void PlaySelectTween() => Squash(0.95f, SelectCurve);

    /// <param name="slope">With which the value arrives: the steeper, the farther it swings beyond.</param>
    private static Curve Rebound(float slope) => new(new Curve.Key(0, 0, 0, 1), new Curve.Key(1, 1, slope, 0));

    private void Squash(float factor, Curve curve)
    {
        if (DisplayObject?.Transform is not { } shown)
            return;

        // A second tap during the animation must not leave the object smaller.
        if (shown.Object.Get<TweenScale>() is { Enabled: true } running)
            shown.LocalScale = running.To;
        var scale = shown.LocalScale;
        shown.LocalScale = scale * factor;
        TweenScale.Begin(shown.Object, SquashSeconds, scale).Curve = curve;
    }
}
