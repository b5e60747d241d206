using Common.Logging;

namespace Vorn.Scenic;

/// <summary>Objects of which one is seen at a time: the one that stands for a state.</summary>
/// <param name="fallback">Stands for all states without an object of their own.</param>
internal sealed class StateObjects<T>(T[] states, SceneObject[] objects, SceneObject? fallback = null)
    where T : struct, Enum
{
    public void Show(T state)
    {
        int index = Array.IndexOf(states, state);
        if (index >= objects.Length)
            Log.Error("Dialogue", "{0} has no object for {1}.", objects.FirstOrDefault()?.Parent, state);
        var shown = index >= 0 && index < objects.Length ? objects[index] : fallback;
        foreach (var item in objects)
        {
            if (item != shown)
                ScenicUIHelper.SetActive(item, false);
        }

        if (fallback != null && fallback != shown)
            ScenicUIHelper.SetActive(fallback, false);
        if (shown != null)
            ScenicUIHelper.SetActive(shown, true);
    }
}
