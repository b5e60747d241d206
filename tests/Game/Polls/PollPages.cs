namespace Tormelin.Tests;

/// <remarks>Without a host the game offers no polls, so the pages register the mediators themselves.</remarks>
internal sealed class PollPages : IPages
{
    public const string Poll = "popup_poll01", Rating = "popup_poll_rating01";

    public IEnumerable<Page> Pages =>
    [
        new(Poll, game => Open(game, new PollMediator(), Poll).Click("farming")),
        new(Poll + "-feedback", game => Open(game, new PollMediator(), Poll).Click("next")),
        new(Rating, game => Open(game, new RatingPollMediator(168, ""), Rating)),
        new(Rating + "-feedback", game => Open(game, new RatingPollMediator(168, ""), Rating).Click("fair")),
    ];

    public static void Reach(HeadlessGame game, long experience)
    {
        game.SetStock("xp", experience);
        game.Run(0.5);
    }

    private static WindowPart Open(HeadlessGame game, IViewMediator mediator, string window)
    {
        game.Game.Mvc.View.RegisterMediator(mediator);
        Reach(game, 2400);
        return game.Window(window);
    }
}
