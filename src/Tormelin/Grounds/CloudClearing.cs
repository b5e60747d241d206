namespace Tormelin;

/// <summary>Lets a cloud grow faint towards the middle of the view, so that it never hides what the player looks at.</summary>
public sealed class CloudClearing : SceneScript
{
    private const float Faintest = 0.12f;

    public SpriteRenderer Cloud = null!;

    protected override void OnUpdate()
    {
        if (!Cloud.WasVisible || Camera.Main is not { } camera)
            return;
        var place = camera.WorldToViewport(Cloud.Transform.Position);
        float outward = 2 * Math.Max(Math.Abs(place.X - 0.5f), Math.Abs(place.Y - 0.5f));
        Cloud.Color = Color32.White.Faded(float.Lerp(Faintest, 1, Coast.Ease((outward - 0.6f) / 0.35f)));
    }
}
