using System.Text.RegularExpressions;

namespace Tormelin.Tests;

/// <summary>What every open window has to pass: its buttons can be clicked, its texts can be read, its pictures are there.</summary>
/// <param name="skipped">Names of objects that are left out, with all below them.</param>
internal sealed partial class WindowCheck(SceneObject window, I18nManager texts, IReadOnlySet<string> skipped)
{
    private const float SmallestShare = 0.7f;

    /// <summary>In UI units on the screen: the smallest style, shrunk, in a window that is scaled down.</summary>
    private const float SmallestLetters = 3.5f;

    /// <summary>In UI units: how far something may reach beyond an edge.</summary>
    private const float Slack = 2;

    /// <summary>Why a click on the middle of an object would not reach it; none if it would.</summary>
    public static string? Obstacle(SceneObject target)
    {
        var middle = ScreenPlace.Of(target).Center;
        if (!target.Active)
            return "it is not shown";
        if (!ScreenPlace.Whole.Contains(middle))
            return "it lies outside the screen";
        if (UiEvents.Under(middle) is not { } found)
            return "nothing catches the pointer at its middle";
        // A click on a button's label is one on the button, and a card may have a button of its own in its middle.
        bool isReached = found == target || (found.IsWithin(target) && (IsControl(found) || target.Get<UiButton>() == null))
            || (target.IsWithin(found) && IsControl(found) && !IsControl(target));
        return isReached ? null : $"\"{ScreenPlace.PathOf(found)}\" lies over it";
    }

    /// <summary>One line for each, with the window, the object, the language and the size of the screen.</summary>
    public List<string> Faults() =>
    [
        .. from found in Checked(window).SelectMany(FaultsOf, (item, fault) => (Item: item, Fault: fault)).Concat(OverlapFaults())
           select $"{ScreenPlace.PathOf(found.Item)} ({texts.Language}, {Screen.Width}x{Screen.Height}): {found.Fault}",
    ];

    private static bool IsControl(SceneObject item) =>
        item.GetAll<Component>().Exists(part => part is UiButton or UiToggle or UiInput or UiPopupList && part.Enabled);

    private static bool HasOwnAnswer(SceneObject button) =>
        button.GetAll<Component>().Exists(part => part is UiToggle or UiInput or UiPopupList or UiScrollBar);

    private static bool SticksOut(Rect inner, Rect outer) =>
        outer.Grown(Slack * UiRoot.PixelsPerUnit) is var room && room.Enclosing(inner) != room;

    private IEnumerable<SceneObject> Checked(SceneObject item) =>
        item.Active && !skipped.Contains(ScreenPlace.NameOf(item)) ? item.Children.SelectMany(Checked).Prepend(item) : [];

    private IEnumerable<string> FaultsOf(SceneObject item)
    {
        if (IsControl(item) && ControlFault(item) is { } obstacle)
            yield return $"can't be clicked: {obstacle}";
        if (item.Get<UiButton>() is { Enabled: true, Interactable: true, Clicked: [], Calls: "" } && !HasOwnAnswer(item))
            yield return "nothing hears its click; give it an event";
        if (item.Get<UiSprite>() is { Enabled: true, SpriteName.Length: > 0 } sprite && !sprite.Knows(sprite.SpriteName))
            yield return $"there is no picture \"{sprite.SpriteName}\"";
        if (item.Get<DialogueTextureContainerBase>() != null && item.Get<UIAdvancedTexture>() is { Texture: null })
            yield return "its picture is missing; switch the object off if it has none";
        if (item.Get<UiLabel>() is { Enabled: true, Text.Length: > 0 } label)
        {
            foreach (string fault in LayoutFaults(label).Concat(WordFaults(label)))
                yield return $"{fault}: \"{label.Text}\"";
        }
    }

    private string? ControlFault(SceneObject item)
    {
        // A backdrop that takes clicks has its window in its middle.
        if (item.Get<UiFullScreen>() != null)
            return null;

        var box = ScreenPlace.Of(item);
        if (ScreenPlace.ClipOf(item) is { } clip && !clip.Grown(-1).Contains(box.Center))
            return item.GetAbove<UiScrollView>() == null ? "its panel cuts it off" : null;
        if (ScreenPlace.ClipOf(item) == null && SticksOut(box, ScreenPlace.Whole))
            return "it lies outside the screen";
        // A window in front may keep the player from this one; a neighbour at the edge of the screen may not.
        var owner = UiEvents.Under(box.Center)?.GetAbove<WidgetWindow>();
        return owner is { IsBlockingInput: true } && owner.Object != window ? null : Obstacle(item);
    }

    private static IEnumerable<string> LayoutFaults(UiLabel label)
    {
        if (label.IsCut)
            yield return "does not fit however small it gets";
        else if (label.Shrinkage < SmallestShare)
            yield return $"is shrunk to {(int)(label.Shrinkage * 100)} %";

        var letters = ScreenPlace.Of(label.PrintedBox, label.Transform);
        // What has shrunk to nothing is hidden.
        if (IsOpaque(label) && LetterSize(label) is > 1 and var size && size < SmallestLetters * UiRoot.PixelsPerUnit)
            yield return "is too small to read";
        if (ScreenPlace.ClipOf(label.Object) != null)
        {
            if (label.Object.GetAbove<UiScrollView>() == null && label.Object.GetAbove<UiInput>() == null
                && SticksOut(letters, ScreenPlace.ClipOf(label.Object)!.Value))
            {
                yield return "is cut off by its panel";
            }
        }
        else if (SticksOut(letters, ScreenPlace.Whole))
        {
            yield return "reaches beyond the screen";
        }

        if (Ground(label.Object, letters) is not { } ground)
            yield break;

        var room = ScreenPlace.Of(ground);
        if (SticksOut(letters with { Bottom = room.Bottom, Top = room.Top }, room))
            yield return $"is wider than \"{ScreenPlace.NameOf(ground)}\", on which it stands";
        else if (SticksOut(Ink(label), room))
            yield return $"is higher than \"{ScreenPlace.NameOf(ground)}\", on which it stands";
    }

    /// <summary>The nearest stretched picture above the label that lies behind its middle: a button, a ribbon, a frame.</summary>
    private static SceneObject? Ground(SceneObject label, Rect letters)
    {
        for (var item = label.Parent; item != null && item.Get<UiPanel>() is not { Clips: true }; item = item.Parent)
        {
            if (item.Get<UiSprite>() is { Enabled: true } sprite && IsSheet(sprite) && ScreenPlace.Of(item).Contains(letters.Center))
                return item;
        }

        return null;
    }

    private IEnumerable<string> WordFaults(UiLabel label)
    {
        // What players type is their own affair.
        if (!label.Markup)
            return [];

        string words = Braces().Replace(label.Text, match => UiSkin.Find(match.Groups[1].Value) == null ? match.Value : " ");
        return Braces().Matches(words).Select(match => $"there is no picture or value {match.Value}")
            .Concat(words.Where(letter => letter != '\n' && !UiSkin.Font("text").Has(letter))
                .Select(letter => $"the font has no letter U+{(int)letter:X4}"))
            .Concat(Markup().Matches(words).Select(match => $"shows the markup {match.Value}"))
            .Concat(Identifier().Matches(Address().Replace(Braces().Replace(words, " "), " ")).Select(match => match.Value)
                .Union(NamesWithoutValue(label)).Select(name => $"shows the tag or name {name}"));
    }

    /// <summary>A name without a value stands for itself, and may look like a word.</summary>
    private IEnumerable<string> NamesWithoutValue(UiLabel label) =>
        label.Object.Get<WidgetLabel>() is { I18nTag.Length: > 0, ParentContent: { } dialogue } source
            ? from Match value in Value().Matches(texts.GetText(source.I18nTag))
              let name = value.Groups[1].Value
              where !dialogue.I18nPlaceholders.Contains(name) && !source.LocalI18nPlaceholders.Contains(name)
                  && !texts.GlobalPlaceholders.Contains(name)
              select name
            : [];

    [GeneratedRegex(@"\{([^{}]*)\}")]
    private static partial Regex Braces();

    [GeneratedRegex(@"\[/?(c\d|nb)\]")]
    private static partial Regex Markup();

    [GeneratedRegex(@"\b[a-z][a-z0-9]*_[a-z0-9_.]*[a-z0-9]|\b[a-z]{3,}(\.[a-z0-9_]+)+")]
    private static partial Regex Identifier();

    [GeneratedRegex(@"\S*(@|://|www\.)\S*")]
    private static partial Regex Address();

    // Not "{{tag}}", and not "{name:icon}", where the name of a picture may stand for itself.
    [GeneratedRegex(@"(?<!\{)\{([a-z_][\w.]*)(?![\w.(]|:icon)")]
    private static partial Regex Value();
}
