/*
 * Compares the wanted size of the crowd with the mediator's table, and lets citizens go or
 * requests new ones. Characters can join in two ways: through the callback to Pick, or by a
 * CharacterCreatedNotification that AddCreatedCitizensAction and SendCitizenAddAction take up.
 * PendingCitizenItems, kept in the mediator, rises with a request and falls with an arrival.
 * Wishes take a separate path: a timer is set to a random time, and CreateTaskAction picks an idle
 * citizen.
 */
using Common.Tree;
using Common.Utility;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <summary>Nodes that keep the crowd at its size and hand out wishes.</summary>
public abstract class CitizenTaskBehaviourBase
{
    /// <summary>Set before <see cref="Composite"/> is read.</summary>
    public ScenicCitizenTaskMediator Mediator { get; set; } = null!;

    public abstract Node Composite { get; }

    /// <summary>
    /// Read lazily from the live table, so copy the result before changing that table.
    /// </summary>
    private IEnumerable<CharacterItem> IdleCitizens => Mediator.GetTasks().Where(entry => entry.Value == null).Select(entry => entry.Key);

    protected static Node IsUpdateItemValueResourceItemDecorator(Node child) =>
        Notifies<UserUpdateItemValueNotification>(changed => changed.AffectedItemTypes.Contains(typeof(ResourceItem)), child);

    /// <summary>Lets people come or go. One with a wish stays.</summary>
    protected Node UpdateMaxCitizensAction() => new TreeAction(_ =>
    {
        var resources = Mediator.Facade.ItemManager!.Resources;
        int target = CrowdSize.Get(
            ScenicConfig.SystemPerformance, resources.FindStock("meter_worldlevel") ?? 0, resources.FindStock("scorequotient") ?? 0);
        // Counts those in the table, not those still pending: with 9 present, a target of 12
        // requests 3 and a target of 7 removes 2.
        int deficit = target - Mediator.GetTasks().Count;
        if (deficit < 0)
            RemoveCitizens(-deficit);
        else if (deficit > 0)
            AddCitizens(deficit);
    });

    /// <summary>Gives a wish to somebody who has none, and who can be seen: without a street nobody is.</summary>
    protected Node CreateTaskAction() => new TreeAction(_ =>
    {
        if (IdleCitizens.Where(Mediator.Facade.RepresentationManager.ContainsItemRepresentation).ToArray() is { Length: > 0 } seen)
            Mediator.CreateTask(RandomHelper.GetRandomArrayEntry(seen));
    });

    /// <summary>Both in seconds.</summary>
    protected Node SetCreateTaskTimerAction(float durationMin, float durationMax) =>
        new TreeAction(_ => Mediator.SetCreateTaskTimer(Rnd.Range(durationMin, durationMax)));

    protected Node HasPendingCitizensDecorator(Node child) => new Decorator(_ => Mediator.PendingCitizenItems > 0, child);

    /// <summary>
    /// Other requests carry another owner, such as the story mediator, and their characters must
    /// not join the crowd.
    /// </summary>
    protected Node IsCharacterCreatedNotificationOwnerDecorator(Node child) =>
        Notifies<CharacterCreatedNotification>(created => created.Owner == Mediator, child);

    protected Node AddCreatedCitizensAction() => Handles<CharacterCreatedNotification>(created =>
    {
        foreach (var citizen in created.CharacterItems)
        {
            Mediator.PendingCitizenItems--;
            Mediator.AddCitizen(citizen);
        }
    });

    /// <summary>
    /// Asks for the figures only; the table is filled by AddCreatedCitizensAction, so a tree needs
    /// both.
    /// </summary>
    protected Node SendCitizenAddAction(string citizenBehaviour) => Handles<CharacterCreatedNotification>(created =>
    {
        foreach (var citizen in created.CharacterItems)
            Mediator.View.SendNotification(new ScenicCitizenAddNotification(citizen, citizenBehaviour));
    });

    private void RemoveCitizens(int surplus)
    {
        // Callbacks that find 0 in Pick add nobody. Citizens with a wish are passed over, so fewer
        // than the surplus may go.
        Mediator.PendingCitizenItems = 0;
        foreach (var citizen in IdleCitizens.Take(surplus).ToList())
        {
            Mediator.RemoveCitizen(citizen);
            Mediator.View.SendNotification(new ScenicCitizenRemoveNotification(citizen));
        }
    }

    private void AddCitizens(int deficit)
    {
        var definitions = Mediator.Facade.DefinitionManager!.Characters.GetEntriesByFamily(Family.CharacterPedestrian)
            .Where(definition => definition.FulfilsAllRequirements(Mediator.Facade.ItemManager!)).ToList();
        if (definitions.Count == 0)
            return;

        // One random start gives the requests consecutive numbers, which Pick turns into an index:
        // 17, 18 and 19 with 5 candidates give 2, 3 and 4, so neighbouring requests tend to
        // differ. A long keeps the sum from overflowing an int.
        long random = RandomHelper.GetRandomInteger();
        for (int i = 0; i < deficit; i++)
        {
            long number = random + i;
            // Raised before the command, since Pick gives up at 0 should the callback run at once.
            Mediator.PendingCitizenItems++;
            Mediator.Controller.ExecuteCommand(new CharacterCreateListNotification
            {
                Definitions = definitions,
                Owner = Mediator,
                Callback = created => Pick(created, number),
            });
        }
    }

    /// <summary>Takes one of the created, if possible of a kind that nobody in the crowd is.</summary>
    private void Pick(IReadOnlyList<CharacterItem> created, long number)
    {
        if (Mediator.PendingCitizenItems == 0)
            return;

        Mediator.PendingCitizenItems--;
        // A limit of 0 means none; with a limit of 2 and two of the kind in the crowd, the
        // character is left out.
        var allowed = created.Where(item => item.Definition.Limit == 0 || Count(item) < item.Definition.Limit).ToList();
        var candidates = allowed.FindAll(item => Count(item) == 0) is { Count: > 0 } missing ? missing : allowed;
        // Nobody is left to choose, for instance because the kinds are at their limits. The
        // request lapses, and is already off the pending count.
        if (candidates.Count == 0)
            return;

        var citizen = candidates[(int)(number % candidates.Count)];
        Mediator.AddCitizen(citizen);
        Mediator.View.SendNotification(new ScenicCitizenAddNotification(citizen, CitizenBehaviours.Walk));

        int Count(CharacterItem item) => Mediator.GetCitizenCountByDefinition(item.Definition);
    }
}
