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
        bool wanted = Comparison == ComparisonType.FulfillsAll;
        // A loop, because the main screen asks every second.
        foreach (uint id in DefinitionIds)
        {
            if ((wanted ? definitions.Roots[id] : definitions.Requirements[id]) is not { } definition)
                Log.Error("Condition", "{0}: there is no definition {1}.", this, id);
            else if (definition.FulfilsAllRequirements(facade.ItemManager) != wanted)
                return false;
        }

        return true;
    }
}
