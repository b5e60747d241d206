using System.Numerics;
using Common.Math;

namespace Vorn.Scenic;

/// <summary>A butterfly that flutters about, with its shadow below it on the ground.</summary>
public sealed class EnvironmentButterflyBehaviour : SceneScript
{
    // The steps were tuned at this pace.
    private const float FramesPerSecond = 48;

    public float AnimationWingSpeed = 30, PositionNoiseSpeed = 1, PositionNoiseSize = 0.1f;

    public float OverallPositionNoiseSpeed = 1, OverallPositionNoiseSize = 0.1f;

    public float Size = 0.6f;

    /// <summary>One of them is drawn; the shadow has the same name.</summary>
    public string[] Pictures = [];

    private TileObjectDisplayObject? displayObject, displayObjectShadow;
    private float randomStart;

    /// <summary>Where the space key sends it; players have no such key.</summary>
    public Func<Vector3F>? ChooseOtherPlace { get; set; }

    protected override void OnCreate()
    {
        displayObject = Object.Get<TileObjectDisplayObject>();
        displayObjectShadow = Object.Parent?.GetAllBelow<TileObjectDisplayObject>(inactive: true).Find(other => other != displayObject);
        randomStart = 128 * Rnd.Value;
        Transform.LocalScale = new Vector3(Size);
        displayObjectShadow?.Transform.LocalScale = new Vector3(Size);
        if (Pictures.Length == 0)
            return;
        string picture = Pictures[Rnd.Range(0, Pictures.Length)];
        Object.Get<SpriteRenderer>()?.Sprite = picture;
        displayObjectShadow?.Object.Get<SpriteRenderer>()?.Sprite = picture;
    }

    protected override void OnUpdate()
    {
        if (displayObject == null)
            return;

        if (ChooseOtherPlace != null && Input.KeyReleased(Keys.Space) && UiInput.Focused == null)
            displayObject.SetPosition(ChooseOtherPlace());
        float now = (float)Time.Now;
        Transform.LocalScale = new Vector3((MathF.Sin(now * AnimationWingSpeed) * 0.4f) + 0.6f, 1, 1) * Size;
        var place = displayObject.Position;
        place = new(place.X + Step(now, 0), place.Y, place.Z + Step(now, 128));
        displayObject.SetPosition(place);
        displayObjectShadow?.SetPosition(new Vector3F(place.X, 0, place.Z));
        float roll = ((Noise.At(now * 0.5f, randomStart) * 2) - 1) * MathF.PI / 180;
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, roll);
    }

    /// <summary>Adds up from frame to frame, so that the butterfly wanders.</summary>
    private float Step(float now, float offset) => Time.Delta * FramesPerSecond * (
        (OverallPositionNoiseSize * ((Noise.At((now * OverallPositionNoiseSpeed) + offset, randomStart) * 2.15f) - 1))
        + (PositionNoiseSize * ((Noise.At((now * PositionNoiseSpeed) + offset, randomStart) * 2.15f) - 1)));
}
