namespace Vorn.Scenic;

/// <summary>What the scene's own searches leave open.</summary>
public static class ScenicSceneObjectHelper
{
    /// <summary>The component nearest to the top on every branch; what hangs below one is not looked at.</summary>
    public static List<T> FindFirstComponents<T>(this SceneObject sceneObject)
        where T : class
    {
        if (sceneObject.Get<T>() is { } found)
            return [found];
        return [.. sceneObject.Children.SelectMany(FindFirstComponents<T>)];
    }

    /// <summary>The components of the direct children, one of each child that has any.</summary>
    public static List<T> FindComponentsInChilds<T>(this SceneObject sceneObject)
        where T : class => [.. sceneObject.Children.Select(child => child.Get<T>()).OfType<T>()];

    /// <summary>The object has no children at once, although they go at the end of the frame.</summary>
    public static void DestroyAllChildren(this SceneObject sceneObject)
    {
        while (sceneObject.Transform.Count > 0)
        {
            var child = sceneObject.Transform[0];
            child.Object.SetActive(false);
            child.SetParent(null);
            child.Object.Destroy();
        }
    }

    /// <summary>Switches all objects of a layer, whatever layer their parents are on.</summary>
    public static void SetLayerActiveRecursively(this SceneObject sceneObject, int layer, bool state)
    {
        if (sceneObject.Layer == layer)
            sceneObject.SetActive(state);
        foreach (var child in sceneObject.Children.ToList())
            child.SetLayerActiveRecursively(layer, state);
    }
}
