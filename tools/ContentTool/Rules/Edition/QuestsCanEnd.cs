/*
 * Checks for each quest that it is given at the start, doesn't loop and doesn't wait for itself or
 * for an achievement, and that its tasks are of a fitting family and can be delivered where they
 * ask for goods. Leads follows the dependencies from quest to quest.
 */
using Vorn.Model;

namespace ContentTool;

internal sealed class QuestsCanEnd : EditionRule
{
    private const string Lessons = "category_quest_tutorial";

    public override IEnumerable<string> Faults(Content content)
    {
        var given = content.Start.SelectMany(entries => entries).Select(entry => entry.Definition).ToHashSet();
        foreach (var quest in content.Definitions.Quests.Entries)
        {
            if (!given.Contains(quest))
                yield return content.Fault(quest, "no block of Start.def gives it, so it would never begin");
            if (quest.QuestLoops != 0)
                yield return content.Fault(quest, "loops, so it would pay again and again");
            // If A waits for B and B for A, Leads goes from A to B, finds A there and answers
            // true, so both are reported.
            if (Leads(quest, quest, 0))
                yield return content.Fault(quest, "waits for itself");
            // Lessons are told by themselves when they begin.
            if (quest is { Family: Family.QuestStory, AwaitsConfirmation: false, QuestObserveTasks.Length: > 0 }
                && !quest.HasCategory(Lessons)
                && quest.QuestObserveTasks.All(task => task is { Family: not Family.TaskOffer, IsFutureCheck: false }))
            {
                // One task that is an offer or a future check is enough to spare the quest this
                // fault.
                yield return content.Fault(quest, "may be done before it is told; \"asks\" lets the player hear it first");
            }

            foreach (var achievement in quest.QuestFinishedDependencies.Where(other => other.Family == Family.QuestAchievement))
                yield return content.Fault(quest, $"waits for {achievement.Name}, but achievements never end");
            foreach (var task in quest.QuestObserveTasks)
            {
                if (task.Family is not (Family.None or Family.TaskRequired or Family.TaskOptional or Family.TaskAchievement
                    or Family.TaskOffer))
                {
                    yield return content.Fault(task, $"is no task but {task.Family}");
                }

                if (task.Family == Family.TaskOffer && task.GetOwningOffersByFamily(Family.OfferQuestTask).IsEmpty)
                    yield return content.Fault(task, "nothing can be delivered");
            }
        }
    }

    /// <summary>
    /// The depth limit ends the search in a circle that doesn't contain the quest asked about; that
    /// circle is reported at its own members.
    /// </summary>
    private static bool Leads(QuestDefinition from, QuestDefinition to, int depth) =>
        depth < 200 && from.QuestFinishedDependencies.Any(next => next == to || Leads(next, to, depth + 1));
}
