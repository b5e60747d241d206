namespace Vorn.Scenic;

/// <summary>
/// Tabs that each have two looks. The "active" one can be clicked and stands for a tab that is not open; an open tab shows
/// its "inactive" one.
/// </summary>
/// <typeparam name="T">What a tab stands for.</typeparam>
public sealed class TabButtons<T>
    where T : class
{
    private readonly List<(T Data, SceneObject Active, SceneObject Inactive)> tabs = [];

    /// <param name="inactiveButtons">One for each active one.</param>
    /// <param name="data">Buttons without data are hidden.</param>
    public TabButtons(IReadOnlyList<SceneObject> activeButtons, IReadOnlyList<SceneObject> inactiveButtons, IReadOnlyList<T> data)
    {
        for (int i = 0; i < activeButtons.Count; i++)
        {
            if (i < data.Count)
            {
                tabs.Add((data[i], activeButtons[i], inactiveButtons[i]));
            }
            else
            {
                ScenicUIHelper.SetActive(activeButtons[i], false);
                ScenicUIHelper.SetActive(inactiveButtons[i], false);
            }
        }
    }

    /// <summary>Opens these tabs and closes all others.</summary>
    public void SetActiveData(params ReadOnlySpan<T> activeData)
    {
        foreach (var (data, active, inactive) in tabs)
        {
            bool isOpen = activeData.Contains(data);
            ScenicUIHelper.SetActive(active, !isOpen);
            ScenicUIHelper.SetActive(inactive, isOpen);
        }
    }

    public SceneObject? GetActiveButtonByData(T data) => tabs.Find(tab => tab.Data == data).Active;

    public SceneObject? GetInactiveButtonByData(T data) => tabs.Find(tab => tab.Data == data).Inactive;

    public T? GetDataByButton(SceneObject button) => tabs.Find(tab => tab.Active == button || tab.Inactive == button).Data;
}
