using System.Globalization;

namespace Vorn.Scenic;

/// <summary>Chooses one of several pictures by how great one value is beside another, such as a purse that fills.</summary>
public sealed class WidgetMultiSprite : RefreshableBase
{
    /// <summary>Names of values that all texts know, such as "resource.softcurrency".</summary>
    public string MaxValueDescriptor = "", CurrentValueDescriptor = "";

    /// <summary>Counts where no value is named.</summary>
    public float MaxFixedValue = -1;

    /// <summary>For each picture the greatest share at which it is shown.</summary>
    public float[] SpritesOffsets = [];

    private long currentValue;
    private ItemManager? currentItemManager;

    public void SetContent(ItemManager itemManager)
    {
        ArgumentNullException.ThrowIfNull(itemManager);
        currentItemManager = itemManager;
        UpdateProgress();
    }

    public bool IsUsingDescriptor(string descriptor) => descriptor == MaxValueDescriptor || descriptor == CurrentValueDescriptor;

    protected override void OnInitialize() => InitialTimer();

    protected override void OnPreloadComplete()
    {
    }

    protected override void OnUpdate()
    {
        if (CheckTimer() && currentItemManager != null)
            UpdateProgress();
    }

    private void UpdateProgress()
    {
        if (Object.Get<UIMultiSprite>() is not { } target
            || ParentContent is not { HasFacade: true, Facade.I18nManager.GlobalPlaceholders: var values })
        {
            return;
        }

        if (values.GetValue(MaxValueDescriptor) is { } max)
            MaxFixedValue = Convert.ToInt32(max, CultureInfo.InvariantCulture);
        if (values.GetValue(CurrentValueDescriptor) is { } current)
            currentValue = Convert.ToInt64(current, CultureInfo.InvariantCulture);
        target.SetSpriteIndex(MaxFixedValue > 0 ? Array.FindIndex(SpritesOffsets, offset => currentValue / MaxFixedValue <= offset) : 0);
    }
}
