/*
 * Goes by reflection through the public fields of every definition, takes those marked with
 * RefersToAttribute and looks up each id they hold. An id of 0 stands for no reference.
 */
using System.Reflection;
using Common.Serialization;
using Vorn.Model;

namespace ContentTool;

/// <summary>The game drops an id that names nothing: a price, a reward or a lock would vanish without a word.</summary>
internal sealed class ReferencesLeadSomewhere : EditionRule
{
    /// <summary>
    /// IsInstanceOfType is false for null and true for subclasses, so one test catches missing and
    /// wrong targets.
    /// </summary>
    public override IEnumerable<string> Faults(Content content) =>
        from definition in content.Definitions.Roots.Entries
        from member in definition.GetType().GetFields()
        let kind = member.GetCustomAttribute<RefersToAttribute>()?.DefinitionType
        where kind is not null
        from id in Ids(member.GetValue(definition))
        where id != 0 && !kind.IsInstanceOfType(content.Definitions.Roots[id])
        select content.Fault(
            definition,
            $"{member.GetCustomAttribute<PropertyAttribute>()!.PropertyName}: {id} {content.Definitions.Roots[id]?.Name} is "
                + $"no {kind.Name}");

    /// <summary>
    /// Fields of any other type yield no ids and go unchecked.
    /// </summary>
    private static IEnumerable<uint> Ids(object? value) => value switch
    {
        uint id => [id],
        uint[] ids => ids,
        Dictionary<uint, double> ids => ids.Keys,
        _ => [],
    };
}
