/*
 * Shows one perch and the bird on it, if there is one. SetWidget has to come before Load, which
 * takes the name and the icons from the stored widget; SetState alone only switches the look.
 */
namespace Tormelin;

/// <summary>A perch, with the "name" and picture of its bird. Its buttons are about that bird.</summary>
public sealed class DialogueWidgetItemContainer : DialogueBase
{
    public SceneObject? Empty, Normal, Highlight;

    public enum State
    {
        Empty = 0,
        Normal = 1,
        Highlight = 2,
    }

    public WidgetItem? WidgetItem { get; private set; }

    public void SetWidget(WidgetItem? widgetItem, State state)
    {
        WidgetItem = widgetItem;
        SetButtonParameters(widgetItem);
        SetState(state);
    }

    public void SetState(State state)
    {
        // The three comparisons exclude one another, so one state's object is shown and the other
        // two are hidden; an object that is not set is skipped.
        Empty?.SetActive(state == State.Empty);
        Normal?.SetActive(state == State.Normal);
        Highlight?.SetActive(state == State.Highlight);
    }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        // Blank first, so that an empty perch has a name to write too.
        I18nPlaceholders["name"] = "";
        if (WidgetItem?.Definition is { } bird)
        {
            I18nPlaceholders.AddName(bird);
            QueueAll<DialogueDefinitionIconContainer>(icon => icon.SetDefinition(bird));
        }

        HandlePreloadComplete();
        LoadContent();
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandleLoadComplete();
    }
}
