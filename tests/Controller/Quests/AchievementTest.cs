/*
 * Tests an achievement whose three tasks watch the same resource at 100, 300 and 900. Booking
 * experience changes the stock, and in the next frame the quest's rules pay a level for each goal
 * reached and notify the views. Recorded messages and scores are cleared just before the frames
 * that the test judges.
 */
namespace Vorn.Controller.Tests;

public class AchievementTest
{
    private const uint Experience = 14, Level = 100;

    private readonly TestGame game = new(
        (3, """[{"i":14}, {"i":100}]"""),
        (8, """[{"i":20,"GainDefinitionId":100}]"""),
        (39, """[{"i":40,"f":"QuestAchievement","QuestObserveTasksIds":[30,31,32]}]"""),
        (40, """
            [{"i":30,"f":"TaskAchievement","ObserveDefinitionsIds":[14],"ObserveMinimumAmount":100,"FinishRewardsIds":[20]},
             {"i":31,"f":"TaskAchievement","ObserveDefinitionsIds":[14],"ObserveMinimumAmount":300,"FinishRewardsIds":[20]},
             {"i":32,"f":"TaskAchievement","ObserveDefinitionsIds":[14],"ObserveMinimumAmount":900,"FinishRewardsIds":[20]}]
            """));

    [Test]
    public void WhoReachesTwoGoalsAtOnceHearsOfTheHigherOne()
    {
        // Starts at level 1, so the two goals passed at 350 make 3 and the last one makes 4.
        game.Book(Level);
        game.Book(40);
        game.Execute(new QuestSetupBehavioursNotification());
        var quest = game.Items.Quests.First!;
        game.Book(Experience, 350);
        game.TakeSent();
        game.Wait(1);

        Assert.That(game.Stock(Level), Is.EqualTo(3));
        Assert.That(game.TakeSent<QuestTaskFinishedNotification>().Select(sent => sent.TaskDefinition.Id), Is.EqualTo([31]));

        // 350 and 550 make exactly 900, which is enough for the last goal.
        game.Book(Experience, 550);
        game.Scores.Clear();
        game.Wait(1);
        game.Wait(1);
        Assert.That((game.Stock(Level), quest.QuestTimeFinished), Is.EqualTo((4, 0)));
        Assert.That(game.Scores, Has.One.EqualTo(ProgressScoreWeight.Normal), "the rules have ended once");
    }
}
