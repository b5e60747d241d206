/*
 * Measures the two ways a message takes through the MVC handler: from the view to many mediators,
 * and from the controller to one command. One notification object is sent in all rounds and adds
 * up how often it was heard, while the command counts its runs. After the timing Run compares both
 * counts with what was sent and throws if a message got lost or came twice.
 */
using Common.Mvc;

namespace Bench;

/// <summary>Sends a notification to fifty observers, and one to a command.</summary>
internal static class MessageBench
{
    private const int Observers = 50, Repeats = 1000;

    public static void Run()
    {
        var mvc = new MvcHandler();
        var command = new Count();
        mvc.Controller.RegisterCommand(Told.ID, command);
        for (int i = 0; i < Observers; i++)
            mvc.View.RegisterMediator(new Listener($"listener {i}"));

        var notification = new Told();
        var watch = new Stopwatches(2);
        watch.Run(() =>
        {
            for (int i = 0; i < Repeats; i++)
                mvc.View.SendNotification(notification);
            watch.Lap(0);
            for (int i = 0; i < Repeats; i++)
                mvc.Controller.ExecuteCommand(notification);
            watch.Lap(1);
        });
        // Run also calls its body for the warm-up, so those rounds belong to the expected number.
        int sent = (Stopwatches.WarmUp + Stopwatches.Frames) * Repeats;
        // The product is computed as a long, since fifty times the number sent could leave the
        // range of an int.
        if (notification.Heard != (long)sent * Observers || command.Runs != sent)
            throw new InvalidOperationException($"{notification.Heard} heard, {command.Runs} executed of {sent}");

        // A lap holds 1000 messages and is given in microseconds: 5 µs for the lap are 5 ns for
        // one message. The time for the observers covers all fifty of them.
        Console.WriteLine(
            $"to {Observers} observers: {watch.Median(0) * 1000 / Repeats:0} ns; to a command: {watch.Median(1) * 1000 / Repeats:0} ns; "
            + $"{watch.AllocatedPerFrame / Repeats:0.###} bytes allocated for both");
    }

    private sealed class Told : CustomViewNotification<Told>
    {
        public long Heard;
    }

    private sealed class Listener(string name) : BaseMediator(name)
    {
        /// <summary>
        /// Told is the one kind it registers for, which is why HandleNotification can cast without
        /// a check.
        /// </summary>
        public override void OnRegister() => View.RegisterObserver(this, [Told.ID]);

        public override void HandleNotification(IViewNotification notification) => ((Told)notification).Heard++;
    }

    private sealed class Count : SimpleCommand
    {
        public int Runs { get; private set; }

        public override void Execute(IControllerNotification notification) => Runs++;
    }
}
