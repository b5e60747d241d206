namespace Vorn.Scenic;

/// <summary>Looks whether the player has a thing.</summary>
public sealed class ConditionHasItem : ConditionBase
{
    public uint DefinitionId;

    protected override bool? Test() => ParentContent!.Facade.ItemManager.Roots.GetEntryByDefinition(DefinitionId) != null;
}
