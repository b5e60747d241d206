namespace Tormelin.Tests;

/// <remarks>Here: the dialogs over everything else, and what the mediators hear.</remarks>
internal sealed partial class HeadlessGame
{
    /// <summary>Waits for the dialog with a text and clicks on one of its buttons; both are given by their tags.</summary>
    /// <param name="typed">What is typed before, where the dialog asks for a text.</param>
    public void Answer(string text, string button, string typed = "")
    {
        // As far as the first value that is filled in.
        string start = Game.I18nManager.GetFormatted(text, new() { ["level"] = "|" }).Split('|')[0];
        Await(() => Dialogs.ShownText != null, seconds: 1);
        Assert.That(Dialogs.ShownText, Does.StartWith(start));
        Run(0.4); // to read it
        if (typed.Length > 0)
            Type(typed);
        Click(Dialogs.PointOf(Game.I18nManager.GetText(button)) ?? throw new AssertionException($"The dialog has no {button}."));
    }

    /// <summary>The list grows with each such notification, until the game ends.</summary>
    public List<T> Listen<T>()
        where T : CustomViewNotification<T>
    {
        var listener = new Listener<T>();
        Game.Mvc.View.RemoveMediator(listener.MediatorName);
        Game.Mvc.View.RegisterMediator(listener);
        return listener.Heard;
    }

    /// <summary>Executes a request and waits for the notification that answers it.</summary>
    public T Request<T>(IControllerNotification request, Func<T, bool>? isAnswer = null)
        where T : CustomViewNotification<T>
    {
        var heard = Listen<T>();
        Execute(request);
        RunUntil(() => heard.Any(isAnswer ?? (_ => true)), seconds: 1);
        return heard.First(isAnswer ?? (_ => true));
    }

    /// <summary>From now on such requests go into the list, and are not carried out.</summary>
    /// <param name="fails">Chooses those that throw instead.</param>
    public List<T> Intercept<T>(Predicate<T>? fails = null)
        where T : CustomControllerNotification<T>
    {
        var interceptor = new Interceptor<T>(fails);
        Game.Mvc.Controller.RegisterCommand(CustomNotificationBase<T>.ID, interceptor);
        return interceptor.Requests;
    }

    private sealed class Interceptor<T>(Predicate<T>? fails) : ICommand
    {
        public IController Controller { get; set; } = null!;

        public IModel Model { get; set; } = null!;

        public List<T> Requests { get; } = [];

        public void Execute(IControllerNotification notification) =>
            Requests.Add(fails?.Invoke((T)notification) == true ? throw new InvalidOperationException("provoked") : (T)notification);
    }

    private sealed class Listener<T> : ScenicMediator<Listener<T>>
        where T : CustomViewNotification<T>
    {
        public List<T> Heard { get; } = [];

        public override string MediatorName => $"Listener/{typeof(T).Name}";

        public override void OnRegister() => View.RegisterObserver(this, [CustomNotificationBase<T>.ID]);

        public override void HandleNotification(IViewNotification notification) => Heard.Add((T)notification);
    }
}
