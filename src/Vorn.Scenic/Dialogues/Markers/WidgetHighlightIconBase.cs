namespace Vorn.Scenic;

/// <summary>Puts its icon into a new container whenever it appears, so that the container's movement begins anew.</summary>
public abstract class WidgetHighlightIconBase : SceneScript
{
    public SceneObject? ContainerBlueprint;

    public SceneObject? IconObject;

    private SceneObject? container;

    protected override void OnEnable()
    {
        if (IconObject == null)
            return;

        var previous = container;
        container = ScenicUIHelper.CreateChild(Object, ContainerBlueprint);
        IconObject.Transform.SetParent(container.Transform);
        IconObject.ResetTransform();
        ScenicUIHelper.MakePixelPerfect(IconObject.Transform);
        previous?.SetActive(false);
        previous?.Destroy();
    }
}
