using Vorn.Model;

namespace ContentTool;

/// <summary>Looks into the big book every evening, until all is told and done: is anything open, is anything new?</summary>
internal sealed class BookWatch(ItemManager world)
{
    private readonly List<int> empty = [], silent = [];
    private readonly Dictionary<QuestDefinition, int> told = [];

    /// <summary>The day on which each quest was told.</summary>
    public IReadOnlyDictionary<QuestDefinition, int> Told => told;

    public void Note(int day)
    {
        var quests = world.Quests.Where(quest => quest.Definition.Family != Family.QuestAchievement).ToList();
        int before = told.Count;
        foreach (var quest in quests.Where(quest => quest.IsAccepted()))
            told.TryAdd(quest.Definition, day);
        if (quests.TrueForAll(quest => quest.QuestTimeFinished > 0))
            return;
        // Errands are told in the street and never stand in the book.
        if (!quests.Exists(quest => quest.Definition.Family == Family.QuestStory && quest.IsRunning() && HasWork(quest)))
            empty.Add(day);
        if (told.Count == before)
            silent.Add(day);
    }

    /// <summary>The well takes one coin a day: whoever waits for it has nothing to do.</summary>
    private static bool HasWork(QuestItem quest) => quest.Definition.QuestObserveTasks
        .Any(task => !quest.RewardedTaskIds.Contains(task.Id) && !task.ObserveDefinitions.Any(thing => thing.Name == "wheel_coin"));

    public IEnumerable<string> Describe() =>
    [
        $"Evenings with an empty book, or with the well alone: {Describe(empty)}",
        $"Days on which nobody told anything new: {Describe(silent)}",
    ];

    /// <summary>Days in a row are one stretch: 31-35.</summary>
    private static string Describe(List<int> days)
    {
        if (days.Count == 0)
            return "none";
        var stretches = days.Select((day, index) => (Day: day, Start: day - index)).GroupBy(it => it.Start, it => it.Day)
            .Select(stretch => (First: stretch.First(), Last: stretch.Last())).ToList();
        int longest = stretches.Max(stretch => stretch.Last - stretch.First + 1);
        var names = stretches.Select(stretch => stretch.First == stretch.Last ? $"{stretch.First}" : $"{stretch.First}-{stretch.Last}");
        return $"{days.Count}, at most {longest} in a row: {string.Join(' ', names)}";
    }
}
