/*
 * Builds a fresh window system before each test and gives tests the means to act on it.
 * OpenWindows writes the root and loading blueprints, wires the facade, makes the three layers and
 * steps until the loading window exists; InputHandler, Facade and Manager are unusable before
 * that. A test then writes a blueprint under "UI/", opens it with Open, finds its object with
 * FindWindow and plays the user with Frame or Click.
 */
using System.Numerics;

namespace Vorn.Scenic.Tests;

/// <summary>Windows of a few lines each, opened by the real manager on a screen of 960 x 640 pixels, two for each unit.</summary>
public abstract class WindowFixture : ContentFixture
{
    /// <summary>A window with one button in its middle.</summary>
    protected const string Question = """
        <object layer="UI">
          <UiPanel/>
          <WidgetWindow TargetParent="popup" IsBlockingInput="true"/>
          <DialogueSimple/>
          <object name="ok"><UiTexture Width="40" Height="20"/><UiButton/>
            <ButtonCustomEvent OnClickEvent="Apply" StringParameter="yes"/></object>
        </object>
        """;

    protected ScenicInputHandler InputHandler { get; private set; } = null!;

    protected ScenicWindowManager Manager => Facade.WindowManager;

    protected ScenicViewProxy Facade { get; private set; } = null!;

    protected MvcHandler Mvc { get; } = new();

    /// <summary>
    /// Made with the fixture object and not in OpenWindows, so its record lasts as long as that
    /// object.
    /// </summary>
    protected RecordingAudio Audio { get; } = new();

    [SetUp]
    public void OpenWindows()
    {
        WriteBlueprint("UI/root", """<object name="UI Root (2D)" layer="UI"><UiRoot/><WidgetWindow/></object>""");
        WriteBlueprint("UI/loading", """<object><UiPanel/><WidgetWindow/><DialogueSimple/></object>""");
        InputHandler = new ScenicInputHandler();
        // The facade and the item manager share this one instance, so both know the same
        // definitions.
        var definitions = new DefinitionManager();
        Facade = new ScenicViewProxy
        {
            ResourceManager = Resources,
            WindowManager = new ScenicWindowManager(Resources, InputHandler, "UI/root", "UI/loading"),
            AudioManager = Audio,
            I18nManager = new I18nManager(),
            DefinitionManager = definitions,
            ItemManager = new ItemManager(definitions),
        };
        // Blueprints name these layers in TargetParent. They are made from back to front.
        foreach (string layer in (string[])["default", "popup", "system"])
            Manager.CreateAttachedElement(layer, parentName: null);
        StepUntil(() => LoadingWindow != null);
    }

    protected static SceneObject? LoadingWindow => FindWindow("loading");

    /// <summary>
    /// Closed windows are found as well, so a result that is not null does not mean the window is
    /// shown; ask for Active.
    /// </summary>
    protected static SceneObject? FindWindow(string name) => UiRoot.Current!.Object.FindBelow(name + "(Clone)", inactive: true);

    /// <summary>One frame, in which the windows hear the player first.</summary>
    protected void Frame(Keys key = Keys.None)
    {
        // The key is down for this one step only, so that a later frame does not hear it again.
        Backend.Input.KeysDown = key;
        Step();
        Backend.Input.KeysDown = Keys.None;
        InputHandler.Update(1 / 48f);
    }

    /// <summary>A click at a place around the middle of the screen, in UI units.</summary>
    protected void Click(float x = 0, float y = 0)
    {
        var input = Backend.Input;
        // Two pixels make a unit: Click(10, 0) points at 480 + 20 = 500 across and 320 up or down.
        // Press and release fall into the same step. InputHandler is not updated here, so a test
        // that needs it does that itself.
        input.Pointer = Backend.ScreenPixels / 2 + new Vector2(x, y) * 2;
        (input.MouseDown, input.MouseUp) = (true, true);
        Step();
        (input.MouseDown, input.MouseUp) = (false, false);
    }

    /// <summary>
    /// Takes the name without "UI/" and returns only once the window is active, so it does not suit
    /// windows that fail or stay hidden.
    /// </summary>
    protected ScenicUISimpleViewComponent Open(string asset)
    {
        var component = new ScenicUISimpleViewComponent(Facade, asset);
        component.Load();
        StepUntil(() => component.WindowElement?.Container!.Object.Active == true);
        return component;
    }

    /// <summary>
    /// Keeps the ids given to Play in their order; music and volume leave no trace.
    /// </summary>
    protected sealed class RecordingAudio : IScenicAudioManager
    {
        public List<string> Played { get; } = [];

        public void Play(string id) => Played.Add(id);

        public void PlayMusic()
        {
        }

        public void StopMusic()
        {
        }

        public bool IsPlayingMusic() => false;

        public void SetGroupVolume(string id, float volume)
        {
        }
    }
}
