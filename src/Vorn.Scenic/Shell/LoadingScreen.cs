using System.Text;

namespace Vorn.Scenic;

/// <summary>Shows a picture from the first frame until the game begins.</summary>
/// <param name="blueprint">Carries an <see cref="IScenicLoadingScreen"/>; without it the game starts without a picture.</param>
/// <param name="group">The picture goes when these mediators are loaded.</param>
public sealed class LoadingScreen(string blueprint, string group) : ScenicLoaderBrickBase
{
    // The first half of the bar belongs to the steps before the mediators. Nobody knows how many there will be.
    private const float FirstPart = 0.5f, ShareOfStep = 0.08f;

    private const char Begun = '.', Done = ':';

    private static LoadingScreen? current;

    private readonly StringBuilder steps = new();
    private readonly Lock syncRoot = new();
    private ScenicLoader loader = null!;
    private IScenicLoadingScreen? loadingScreen;
    private float progress;

    /// <inheritdoc cref="IScenicLoadingScreen.SetStepState"/>
    public static void SetStepState(string id, bool state) => current?.loadingScreen?.SetStepState(id, state);

    public override void Init(ScenicLoader loader) => (this.loader, current) = (loader, this);

    public override void OnQuit() => current = null;

    public override void OnAwake()
    {
        if (!Assets.Has<SceneObject>(blueprint))
            return;

        loadingScreen = Blueprint.Create(blueprint, UiRoot.Current?.Object).Get<IScenicLoadingScreen>();
        if (loader.SettingManager.GetValue(Setting.ContactId) is string { Length: > 0 } id)
            loadingScreen?.SetContactId($"CID: {id}");
    }

    public override void OnRegisterLoadingStep(long index) => Mark(index, Begun);

    public override void OnUnregisterLoadingStep(long index)
    {
        Mark(index, Done);
        if (progress < FirstPart)
            ShowProgress(progress + ((FirstPart - progress) * ShareOfStep));
    }

    public override void OnUpdateLoadingProgress(string mediatorGroup, float progress) =>
        ShowProgress(FirstPart + ((1 - FirstPart) * progress));

    public override bool OnLoaded(string mediatorGroup)
    {
        if (mediatorGroup != group)
            return false;

        loadingScreen?.Leave();
        loadingScreen = null;
        return true;
    }

    private void ShowProgress(float value)
    {
        progress = value;
        loadingScreen?.SetProgress(value);
    }

    /// <remarks>Steps may be counted on any thread.</remarks>
    private void Mark(long index, char mark)
    {
        lock (syncRoot)
        {
            while (steps.Length < index)
                steps.Append(Begun);
            steps[(int)index - 1] = mark;
            loadingScreen?.SetSteps(steps.ToString());
        }
    }
}
