namespace Vorn.Scenic;

/// <summary>A picture that covers every window, with a bar and marks for the steps.</summary>
public sealed class ScenicLoadingScreen : SceneScript, IScenicLoadingScreen
{
    private const float FadeSeconds = 0.4f, MarkerDistance = 12;

    public UiTexture? Picture;

    public UiProgressBar? Bar;

    public UiLabel? Steps, ContactId;

    /// <summary>The markers of named steps are copies of the two templates, in a row below the first.</summary>
    public SceneObject? StepsParent, StepOn, StepOff;

    private readonly OrderedDictionary<string, SceneObject> markers = [];

    public void SetProgress(float progress)
    {
        if (Bar is { } bar)
            bar.Value = progress;
    }

    /// <summary>A small bead for each step that has begun, a large one for each that is done.</summary>
    public void SetSteps(string steps)
    {
        if (Steps is { } label)
            label.Text = steps.Replace('.', '·').Replace(':', '•');
    }

    public void SetStepState(string id, bool state)
    {
        if (StepsParent == null || StepOn == null || StepOff == null)
            return;

        markers.GetValueOrDefault(id)?.Destroy();
        var added = markers[id] = (state ? StepOn : StepOff).Clone(StepsParent);
        added.Name = id;
        added.SetActive(true);
        foreach (var (place, marker) in markers.Values.Index())
            marker.Transform.LocalPosition = marker.Transform.LocalPosition with { X = MarkerDistance * (place - (markers.Count / 2f)) };
    }

    public void SetContactId(string text)
    {
        if (ContactId is { } label)
            label.Text = text;
    }

    public void Leave()
    {
        Loop.WorldCovered = false;
        TweenAlpha.Begin(Object, FadeSeconds, 0).Finished += Object.Destroy;
    }

    protected override void OnEnable() => Loop.WorldCovered = true;

    protected override void OnDisable() => Loop.WorldCovered = false;

    protected override void OnUpdate()
    {
        if (Picture is not { Texture: { } texture } picture)
            return;

        var screen = UiRoot.Visible;
        float scale = Math.Max(screen.X / texture.Width, screen.Y / texture.Height);
        (picture.Width, picture.Height) = (texture.Width * scale, texture.Height * scale);
    }
}
