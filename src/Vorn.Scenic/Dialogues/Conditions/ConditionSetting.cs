namespace Vorn.Scenic;

/// <summary>Looks whether the player, or the game itself, has changed a setting.</summary>
public sealed class ConditionSetting : ConditionBase
{
    public Setting Setting;

    public ComparisonType Comparison;

    public enum ComparisonType
    {
        IsNotDefault = 0,
        IsDefault = 1,
    }

    protected override bool? Test() =>
        ParentContent!.Facade.SettingManager.IsDefault(Setting) == (Comparison == ComparisonType.IsDefault);
}
