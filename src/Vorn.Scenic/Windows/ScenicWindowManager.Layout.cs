using Common.Logging;

namespace Vorn.Scenic;

public sealed partial class ScenicWindowManager
{
    private readonly List<ScenicWindowElement> cachedHierarchy = [];
    private readonly List<ScenicWindowElement> sortedActiveWindowElements = [];
    private ScenicWindowElement? frontElement;
    private int layouts;

    /// <summary>Works out anew who is seen, in which order, and who has the focus. Runs after every change of the tree.</summary>
    public void UpdateWindowsLayout()
    {
        layouts++;
        int depth = SetDepths();
        cachedHierarchy.Clear();
        Collect(Root);

        var visibilityElement = FindVisibilityElement();
        ShowAndHide(visibilityElement);
        MoveFocus(sortedActiveWindowElements.FindLast(element => element.Blocking));
        if (pendingWindowElement?.Container is { } pendingWindow)
            pendingWindow.Depth = depth + 1;
    }

    /// <summary>Only windows directly in a layer get a depth; those of the HUD keep what stands in their blueprints.</summary>
    private int SetDepths()
    {
        int depth = 0;
        foreach (var layer in Root.Children)
        {
            if (layer.Container != null)
                layer.Container.Depth = ++depth;
            foreach (var window in layer.Children)
            {
                if (window.Container != null)
                    window.Container.Depth = ++depth;
            }
        }

        return depth;
    }

    private void Collect(ScenicWindowElement element)
    {
        element.Order = cachedHierarchy.Count;
        cachedHierarchy.Add(element);
        foreach (var child in element.Children)
            Collect(child);
    }

    /// <summary>The last window that wants nothing to be seen behind it. Nobody looks beyond a layer that is switched off.</summary>
    private ScenicWindowElement? FindVisibilityElement()
    {
        ScenicWindowElement? found = null;
        foreach (var element in cachedHierarchy)
        {
            if (element.Parent is { Active: false })
                break;
            if (element.Active && element.Visibility != VisibilityType.Default)
                found = element;
        }

        return found;
    }

    private void ShowAndHide(ScenicWindowElement? visibilityElement)
    {
        sortedActiveWindowElements.Clear();
        // What is shown or hidden here may open or close other windows.
        int layout = layouts;
        for (int i = 1; i < cachedHierarchy.Count && layout == layouts; i++)
        {
            var element = cachedHierarchy[i];
            if (visibilityElement != null && element == visibilityElement.Parent)
            {
                element.SetActiveInHierarchy(true, refreshHierarchy: false);
                continue;
            }

            if (visibilityElement != null && element.Order < visibilityElement.Order)
            {
                element.SetActiveInHierarchy(false, refreshHierarchy: false);
                continue;
            }

            var parent = element.Parent!;
            element.SetActiveInHierarchy(element == visibilityElement || (parent.ActiveInHierarchy && parent.Active),
                refreshHierarchy: false);
            if (element is { ActiveInHierarchy: true, Active: true })
                sortedActiveWindowElements.Add(element);
        }
    }

    private void MoveFocus(ScenicWindowElement? blockingElement)
    {
        // The log of a game that went wrong tells where the player was.
        if (frontElement != blockingElement)
            Log.Info("In front: {0}", blockingElement?.Name ?? "playfield");
        frontElement = blockingElement;

        int layout = layouts;
        for (int i = 1; i < cachedHierarchy.Count && layout == layouts; i++)
        {
            var element = cachedHierarchy[i];
            element.Focused = element is { Active: true, ActiveInHierarchy: true } && element.Order >= (blockingElement?.Order ?? 0);
        }
    }
}
