/*
 * Turns amounts and conditions written as text into reward, charge and requirement definitions and
 * hands back references to them. Gains, Prices and Conditions split a line with Words.List and
 * pass the parts on singly; for each part a name is built from its content and Once gets a filler
 * for the properties. NoteWorth fills the worth table, from which Worth prices a list in coins. It
 * has to run for the goods before anything is priced, or they count as 0.
 */
using System.Globalization;
using Vorn.Model;

namespace ContentTool;

/// <summary>Rewards, prices and conditions: small definitions that are made once and used by all who name them.</summary>
internal sealed partial class Edition
{
    /// <summary>
    /// Experience divides by this, adds its extra, cuts the fraction and gives at least 1: 60 coins
    /// with 2 extra are 4.4, so 4 xp.
    /// </summary>
    private const double CoinsForOneExperience = 25;
    private readonly Dictionary<string, double> worth = [];

    private void NoteWorth(Node node)
    {
        if (node.Find("worth") is { } value)
        {
            // The invariant culture reads "0.5" alike on every machine.
            worth[node.Name] = double.TryParse(value.Value, CultureInfo.InvariantCulture, out double coins)
                ? coins
                : throw value.Fault("is no number");
        }
    }

    /// <summary>
    /// A missing list is worth 0 and a thing without a noted worth adds 0: 3 wheat at 2 coins make
    /// 6.
    /// </summary>
    private double Worth(Node? amounts) =>
        amounts is null ? 0 : Words.Amounts(amounts).Sum(a => a.Count * worth.GetValueOrDefault(a.Thing));

    /// <summary>Everything that is made, sold or bought teaches a little.</summary>
    private Reference Experience(double coins, Node source, double extra = 0) =>
        Gain(Math.Max(1, (long)(coins / CoinsForOneExperience + extra)), "xp", source);

    private List<Reference> Gains(Node node) => Words.List(node.Value).Select(part => Gain(part, node)).ToList();

    /// <summary>"12 wheat", or "1 level (hidden)" for what is paid without a show.</summary>
    private Reference Gain(string text, Node source)
    {
        bool hidden = text.EndsWith(" (hidden)", StringComparison.Ordinal);
        // A known reward's name wins over reading the text as an amount, so a named reward must be
        // made before the lines that use it.
        if (byName.TryGetValue(text, out var reward) && reward.Group == Group.Reward)
            return new Reference(text, source);
        var (count, thing) = Words.Amount(hidden ? text[..^" (hidden)".Length] : text, source);
        return Gain(count, thing, source, hidden);
    }

    /// <summary>
    /// Count, thing and hiding all go into the name, because rewards of one name share one
    /// definition.
    /// </summary>
    private Reference Gain(long count, string thing, Node source, bool hidden = false) =>
        Once(Group.Reward, $"gain {count} {thing}{(hidden ? " hidden" : "")}", source, Family.None, reward =>
        {
            reward[Property.RewardGainDefinition] = new Reference(thing, source);
            reward[Property.RewardGainAmount] = count;
            reward[Property.RewardIsInternal] = hidden;
        });

    private List<Reference> Prices(Node node) => Prices(node.Value, node);

    private List<Reference> Prices(string text, Node source) =>
        Words.List(text).Select(part => Words.Amount(part, source)).Select(a => Pay(a.Count, a.Thing, source)).ToList();

    private Reference Pay(long count, string thing, Node source) => Charge("pay", Family.ChargeSpent, count, thing, source);

    /// <summary>A deposit: it comes back when the thing goes.</summary>
    private Reference Bind(long count, string thing, Node source) => Charge("bind", Family.ChargeBailment, count, thing, source);

    /// <summary>
    /// The verb keeps a payment and a deposit of the same amount apart: "pay 2 hands" and "bind 2
    /// hands".
    /// </summary>
    private Reference Charge(string verb, Family family, long count, string thing, Node source) =>
        Once(Group.Charge, $"{verb} {count} {thing}", source, family, charge =>
        {
            charge[Property.ChargeFeeDefinition] = new Reference(thing, source);
            charge[Property.ChargeFeeAmount] = count;
        });

    private List<Reference> Conditions(Node node) => Words.List(node.Value).Select(part => Condition(part, node)).ToList();

    /// <summary>
    /// "level 5", "satisfaction 70 to 85", "quest hens" (finished), "made juice 3" (so many in all), "no deed", "hut / pool" (one of them),
    /// or the name of a requirement.
    /// </summary>
    private Reference Condition(string text, Node source)
    {
        if (byName.TryGetValue(text, out var known) && known.Group == Group.Requirement)
            return new Reference(text, source);
        // At most one of the two can hold, and its prefix is cut off before the range is read.
        bool none = text.StartsWith("no ", StringComparison.Ordinal), made = text.StartsWith("made ", StringComparison.Ordinal);
        var (thing, minimum, maximum) = Words.Range(none ? text["no ".Length..] : made ? text["made ".Length..] : text, source);
        return Once(Group.Requirement, $"needs {text}", source,
            thing == "level" ? Family.RequirementProgression : Family.RequirementBarrier, condition =>
        {
            condition[Property.RequirementObserveDefinitions] = thing.Split(" / ").Select(one => new Reference(one, source)).ToList();
            // "no deed" gets no minimum and a maximum of 0. Otherwise a missing minimum means 1,
            // so naming a thing asks for one of it.
            condition[Property.RequirementObserveMinimumAmount] = none ? null : minimum ?? 1;
            condition[Property.RequirementObserveMaximumAmount] = none ? 0L : maximum;
            // The word "quest" stays in the reference; what is watched is the finishing time
            // instead of an amount.
            if (thing.StartsWith("quest ", StringComparison.Ordinal))
                condition[Property.RequirementObservePropertyId] = (long)Property.QuestQuestTimeFinished;
            if (made)
                condition[Property.RequirementObservePropertyId] = (long)Property.ResourceStockTotalIncreasedAmount;
        });
    }

    private static List<Reference> Names(Node node) => Words.List(node.Value).Select(name => new Reference(name, node)).ToList();
}
