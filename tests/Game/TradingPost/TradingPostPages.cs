/*
 * Brings the trading post into the states that its window can show and offers the same steps to
 * the tests. OpenOrder is the centre: AwaitOrder renews the order, the stock is fitted to its
 * prices, and the post is tapped. Serve and the private helpers then work on the open window.
 * Mediator, Order and Price read from the running game on every call, so they stay right after a
 * restart.
 */
using System.Numerics;

namespace Tormelin.Tests;

internal sealed class TradingPostPages : IPages
{
    public const string Post = "popup_trading_post_overview";

    public IEnumerable<Page> Pages =>
    [
        new(Post + "-locked", game => Open(game)),
        new(Post, game => OpenOrder(game, 2)) { Setup = new() { Day = 3 } },
        new(Post + "-chosen", game => ServeAndChoose(game, lacks: false)) { Setup = new() { Day = 30 } },
        new(Post + "-lacking", game => ServeAndChoose(game, lacks: true)) { Setup = new() { Day = 10 } },
        new(Post + "-complete", game => Serve(OpenOrder(game), 6)) { Setup = new() { Day = 3 } },
        new(Post + "-waiting", Wait) { Setup = new() { Day = 3 } },
    ];

    public static TradingPostMediator Mediator(HeadlessGame game) => game.Game.Mvc.View.Mediator<TradingPostMediator>()!;

    public static DemandItem Order(HeadlessGame game) => Mediator(game).Bridge!.DemandItem;

    public static ChargeInvoice Price(HeadlessGame game, int line) =>
        Order(game).DemandOffers.ElementAt(line).DemandOfferOfferItem!.Invoices[0];

    /// <summary>
    /// Aims one unit above the foot of the post.
    /// </summary>
    public static void Tap(HeadlessGame game) => game.Tap(Mediator(game).Post!.Transform.Position + new Vector3(0, 1, 0));

    public static WindowPart Open(HeadlessGame game)
    {
        Tap(game);
        return game.Window(Post);
    }

    /// <summary>Waits for an order of which the simulated player has served nothing.</summary>
    public static void AwaitOrder(HeadlessGame game)
    {
        // One DemandItem goes through the whole round: cancelling drops what was served, and the
        // boost ends the wait that follows. The pause between them lets the cancellation take
        // effect first.
        var order = Order(game);
        game.Execute(new BehaviourFireEventRegisteredNotification { BehaviourActor = order, BehaviourTreeEvent = new CancelEvent() });
        game.Run(0.2);
        game.Execute(new BehaviourFireEventRegisteredNotification { BehaviourActor = order, BehaviourTreeEvent = new BoostEvent() });
        game.RunUntil(() => order.ViewState == DemandViewState.Running);
    }

    /// <summary>Opens a new order, with just the goods for its first lines.</summary>
    /// <param name="lacks">One piece is missing for the last of them.</param>
    public static WindowPart OpenOrder(HeadlessGame game, int lines = 6, bool lacks = false)
    {
        AwaitOrder(game);
        // Lines asking for the same good are added up, because SetStock replaces the amount. Two
        // lines of 3 and 4 pieces give a stock of 7, or 6 if the last line is to lack one.
        foreach (var prices in Enumerable.Range(0, lines).Select(line => Price(game, line)).GroupBy(price => price.FeeDefinition))
        {
            long missing = lacks && prices.Key == Price(game, lines - 1).FeeDefinition ? 1 : 0;
            game.SetStock(prices.Key.LocalizationTag, prices.Sum(price => price.TotalFeeAmount) - missing);
        }

        return Open(game);
    }

    public static void Serve(WindowPart window, int lines)
    {
        for (int i = 0; i < lines; i++)
        {
            // Letters are numbered from 1. A letter must be chosen before its serve button exists.
            window.Click($"letter{i + 1}");
            window.Click("chosen/serve");
        }
    }

    /// <summary>
    /// Stocks three lines and serves two, so what is left decides whether the third can be served.
    /// </summary>
    private static void ServeAndChoose(HeadlessGame game, bool lacks)
    {
        var window = OpenOrder(game, 3, lacks);
        Serve(window, 2);
        window.Click("letter3");
    }

    private static void Wait(HeadlessGame game)
    {
        OpenOrder(game).Click("cancel/button");
        // The window is opened again after the state has changed, as cancelling closes it.
        game.RunUntil(() => Order(game).ViewState == DemandViewState.Waiting);
        Open(game);
    }
}
