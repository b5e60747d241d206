namespace Tormelin.Tests;

internal sealed class DebugPages : IPages
{
    public IEnumerable<Page> Pages =>
    [
        new("debug_testing", game => Open(game, "debug_testing").Click("test")),
        new("debug_trading_post", game => OpenOrder(game)) { Setup = new() { Day = 3 } },
    ];

    public static WindowPart Open(HeadlessGame game, string name)
    {
        var window = new ScenicUISimpleViewComponent(game.Facade, name);
        window.OnEvent += (_, _) => window.Dispose();
        window.Load();
        return game.Window(name);
    }

    /// <summary>The panel only tells what is wanted; here its events go to the order's rules.</summary>
    public static WindowPart OpenOrder(HeadlessGame game)
    {
        TradingPostPages.AwaitOrder(game);
        var order = TradingPostPages.Order(game);
        var window = Open(game, "debug_trading_post");
        var panel = window.Get<TradingPostUI>();
        (panel.Facade, panel.Controller) = (game.Facade, game.Game.Mvc.Controller);
        panel.SetDemandItem(order);
        panel.OnEvent += arguments => game.Execute(new BehaviourFireEventRegisteredNotification
        {
            BehaviourActor = order,
            BehaviourTreeEvent = arguments.ObjectParameter is DemandOfferItem line ? new ExecuteEvent { Item = line } : new ApplyEvent(),
        });
        return window;
    }
}
