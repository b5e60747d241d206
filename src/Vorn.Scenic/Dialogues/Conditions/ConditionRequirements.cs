using Common.Logging;

namespace Vorn.Scenic;

/// <summary>Looks whether the player fulfils what certain definitions require.</summary>
public sealed class ConditionRequirements : ConditionBase
{
    public uint[] DefinitionIds = [];

    public ComparisonType Comparison;

    public enum ComparisonType
    {
        FulfillsAll = 0,

        /// <summary>The ids are those of requirements.</summary>
        FulfillsNone = 1,
    }

    protected override bool? Test()
    {
        var facade = ParentContent!.Facade;
        var definitions = facade.DefinitionManager;
        return Comparison == ComparisonType.FulfillsAll
            ? DefinitionIds.All(id => Fulfils(id, definitions.Roots[id], true))
            : !DefinitionIds.Any(id => Fulfils(id, definitions.Requirements[id], false));

        bool Fulfils(uint id, RootDefinition? definition, bool otherwise)
        {
            if (definition != null)
                return definition.FulfilsAllRequirements(facade.ItemManager);

            Log.Error("Condition", "{0}: there is no definition {1}.", this, id);
            return otherwise;
        }
    }
}
