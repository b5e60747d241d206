using System.Globalization;
using System.Text.RegularExpressions;
using Vorn.Model;

namespace ContentTool;

/// <summary>All that people want and give: the griffin's orders, citizens' wishes, market stalls, the wishing well.</summary>
internal sealed partial class Edition
{
    /// <summary>"7 egg for 74 coins, level 4 to 16".</summary>
    private Definition MakeBargain(string name, Family family, Node line, double factor = 1)
    {
        var match = BargainForm().Match(line.Value);
        if (!match.Success)
            throw line.Fault("is not \"7 egg for 74 coins, level 4 to 16\"");
        var (want, give) = (Words.Amount(match.Groups[1].Value, line), Words.Amount(match.Groups[2].Value, line));
        var offer = Add(Group.Offer, name, line, family);
        offer[Property.OfferOfferedDefinition] = new Reference(give.Thing, line);
        offer[Property.OfferOfferedAmount] = (long)Math.Ceiling(give.Count * factor);
        offer[Property.OfferOfferChargeDefinitions] = new List<Reference> { Pay(want.Count, want.Thing, line) };
        offer[Property.OfferOfferExecutedRewards] =
            new List<Reference> { Experience(want.Count * worth.GetValueOrDefault(want.Thing), line) };
        offer[Property.RootRequirements] = new List<Reference> { Condition($"level {match.Groups[3].Value}", line) };
        offer[Property.RootLimit] = long.Parse(match.Groups[4].Value, CultureInfo.InvariantCulture);
        return offer;
    }

    private void MakeOrders(Node node)
    {
        var (cancel, hurry) = (node.Need("cancel"), node.Need("hurry"));
        var orders = Begin(Group.Demand, Family.DemandAutoExpire, node.Name, node);
        orders[Property.DemandDemandExecuteRewards] = node.Children.Where(line => line.Kind == "thanks")
            .Select(line => (new Reference(line.Use().Value, line), double.Parse(line.Name, CultureInfo.InvariantCulture))).ToList();
        string[] customers = Words.List(node.Need("customers").Value);
        int number = 0;
        foreach (var line in node.All("line"))
        {
            var (count, thing) = Words.Amount(line.Value.Split(" for ")[0], line);
            var offer = MakeBargain($"order {thing}", Family.OfferMarketPlace, line);
            // Customers ask for what they have seen here. The first baskets hold what everybody grows.
            if (FirstLevel(offer) > FirstLevel(orders))
                offer.Extend(Property.RootRequirements, Condition($"made {thing} {2 * count}", line));
            offer[Property.OfferOfferOwnerDefinitions] = new List<Reference> { new(node.Name, node) };
            string customer = customers[number++ % customers.Length];
            offer[Property.RootLocalizationTag] = Texts.Tag(customer);
            offer[Property.RootAsset] = customer;
        }
        Service("cancel", Family.OfferDestruct, cancel);
        Service("hurry", Family.OfferBoostConstruct, hurry)[Property.OfferOfferedDefinition] = new Reference("finish now", hurry);

        long FirstLevel(Definition it) =>
            it.References(Property.RootRequirements).Select(condition => byName[condition.Name][Property.RequirementObserveMinimumAmount])
                .OfType<long>().FirstOrDefault();

        Definition Service(string verb, Family family, Node price)
        {
            var offer = Add(Group.Offer, $"{verb} {node.Name}", price, family);
            offer[Property.OfferOfferOwnerDefinitions] = new List<Reference> { new(node.Name, node) };
            offer[Property.OfferOfferChargeDefinitions] = Prices(price);
            return offer;
        }
    }

    /// <summary>Every wish exists three times: the happier the village, the better it pays.</summary>
    private void MakeWishes(Node node)
    {
        var needs = node.Find("needs") is { } line0 ? Conditions(line0) : [];
        var moods = node.Children.Where(line => line.Kind == "mood").Select(line => line.Use()).ToList();
        var words = node.Children.Where(line => line.Kind == "words")
            .SelectMany(line => Words.List(line.Use().Value), (line, thing) => (Thing: thing, Tag: Texts.Tag(line.Name)))
            .ToLookup(it => it.Thing, it => it.Tag);
        foreach (var line in node.All("wish"))
        {
            string thing = Words.Amount(line.Value.Split(" for ")[0], line).Thing;
            string tag = words[thing].FirstOrDefault() ?? throw line.Fault("nobody has words for it");
            foreach (var mood in moods)
            {
                var offer = MakeBargain($"wish {thing} {mood.Name}", Family.OfferSupport, line, mood.Need("pays").Number / 100.0);
                object? first = byName[offer.References(Property.RootRequirements).First().Name][Property.RequirementObserveMinimumAmount];
                var levels = Condition($"level {first} to {offer[Property.RootLimit]}", line);
                offer[Property.RootLimit] = null;
                offer[Property.RootRequirements] =
                    new List<Reference>([levels, Condition(mood.Value, mood), .. line.Find("anytime") is null ? needs : []]);
                // Citizens' offers book nothing: what they give is a thank-you.
                offer[Property.OfferOfferExecutedRewards] = new[] { Gain((long)offer[Property.OfferOfferedAmount]!, "coins", line) }
                    .Concat(offer.References(Property.OfferOfferExecutedRewards))
                    .Append(Gain(1, "wish_counter", line, hidden: true)).ToList();
                offer[Property.OfferOfferedDefinition] = offer[Property.OfferOfferedAmount] = null;
                offer[Property.RootLocalizationTag] = tag;
            }
        }
    }

    private void MakeStalls(Node node)
    {
        string[] merchants = Words.List(node.Need("merchants").Value);
        int number = 0;
        foreach (var line in node.All("stall"))
        {
            var offer = MakeBargain($"stall {++number}", Family.OfferMarketPlace, line);
            offer[Property.OfferOfferOwnerDefinitions] = new List<Reference> { new(node.Name, line) };
            offer[Property.RootLocalizationTag] = Texts.Tag(merchants[(number - 1) % merchants.Length]);
        }
    }

    private void MakeWheel(Node node)
    {
        var needs = Conditions(node.Need("needs"));
        var prizes = node.Children.Where(line => line.Kind == "number").ToList();
        Begin(Group.Demand, Family.DemandCustom, node.Name, node);
        var wheel = Add(Group.Reward, $"{node.Name} prizes", node);
        wheel[Property.RewardGainAmount] = node.Need("slots").Number;
        wheel[Property.RewardSubRewards] = prizes
            .SelectMany(line => Words.List(line.Use().Value),
                (line, prize) => (Gain(prize, line), double.Parse(line.Name, CultureInfo.InvariantCulture))).ToList();

        Offer("daily coin", Family.OfferConstruct, "wheel_coin", "", needs);
        var spin = Offer("spin", Family.OfferProduce, null, "1 wheel_coin", needs);
        var days = node.Children.Where(line => line.Kind == "day").Select(line => DayGift(line.Use())).ToList();
        spin[Property.OfferOfferExecutedRewards] = days;
        string[] steps = Words.List(node.Need("more spins").Value);
        for (int i = 0; i < steps.Length; i++)
        {
            string bought = i < steps.Length - 1 ? $"wheel_bought {i} to {i}" : $"wheel_bought {i}";
            var again =
                Offer($"spin again {i + 1}", Family.OfferBoostProduce, "wheel_bought", steps[i], [.. needs, Condition(bought, node)]);
            // The window reads its row of days here.
            again[Property.OfferOfferExecutedRewards] = days;
        }

        Definition Offer(string name, Family family, string? gives, string price, List<Reference> conditions)
        {
            var offer = Add(Group.Offer, $"{node.Name} {name}", node, family);
            offer[Property.OfferOfferOwnerDefinitions] = new List<Reference> { new(node.Name, node) };
            offer[Property.OfferOfferedDefinition] = gives is null ? null : new Reference(gives, node);
            offer[Property.OfferOfferChargeDefinitions] = Prices(price, node);
            offer[Property.RootRequirements] = conditions;
            return offer;
        }
    }

    /// <summary>Not for a spin that was bought, which is counted before its rewards: the gift may be worth more than its price.</summary>
    private Reference DayGift(Node line)
    {
        var (count, thing) = Words.Amount(line.Value, line);
        return Once(Group.Reward, $"gain {count} {thing} on day {line.Name}", line, Family.None, reward =>
        {
            reward[Property.RewardGainDefinition] = new Reference(thing, line);
            reward[Property.RewardGainAmount] = count;
            reward[Property.RootRequirements] =
                new List<Reference> { Condition($"wheel_meter {line.Name} to {line.Name}", line), Condition("wheel_bought 0 to 0", line) };
        });
    }

    [GeneratedRegex(@"^(.+) for (.+), level (\d+) to (\d+)$")]
    private static partial Regex BargainForm();
}
