using System.Diagnostics;
using System.Globalization;

namespace Common.Utility;

public static partial class Benchmark
{
    /// <summary>Named stopwatches, milestones with numbered stages, samples of memory, and counters.</summary>
    public static partial class Micro
    {
        private static readonly object SyncRoot = new();
        private static string? lastMilestoneLabel;
        private static string? lastMilestoneStageLabel;
        private static int autoIncrement;
        private static Dictionary<string, Stopwatch> stopwatches = [];
        private static Dictionary<string, long> memoryUsages = [];
        private static Dictionary<string, long> counters = [];
        private static Stopwatch mainStopwatch = Stopwatch.StartNew();

        /// <summary>Forgets everything and starts anew.</summary>
        public static void StartMainwatch() => Do(() =>
        {
            stopwatches = [];
            memoryUsages = [];
            counters = [];
            mainStopwatch = Stopwatch.StartNew();
        });

        public static void Start(string label) => Do(() =>
        {
            if (stopwatches.TryGetValue(label, out var stopwatch))
                stopwatch.Restart();
            else
                stopwatches.Add(label, Stopwatch.StartNew());
        });

        /// <summary>A label that was never started is passed over: measuring may be switched on in between.</summary>
        public static void Stop(string label) => Do(() =>
        {
            if (stopwatches.TryGetValue(label, out var stopwatch))
                stopwatch.Stop();
        });

        /// <summary>Ends the current milestone and begins the next one.</summary>
        public static void Milestone(string label) => Do(() =>
        {
            StopLastMilestone();
            Start(label);
            lastMilestoneLabel = label;
        });

        public static void StopLastMilestone() => Do(() =>
        {
            if (lastMilestoneLabel is not { } label)
                return;

            StopStage();
            Stop(label);
            Memory(label, false);
            lastMilestoneLabel = null;
        });

        /// <summary>Begins a numbered stage of the current milestone, if there is one.</summary>
        public static void MilestoneStage(string stageLabel) => Do(() =>
        {
            if (lastMilestoneLabel is null)
                return;

            StopStage();
            autoIncrement++;
            lastMilestoneStageLabel = Text($"{lastMilestoneLabel} -> {stageLabel} ({autoIncrement})");
            Start(lastMilestoneStageLabel);
        });

        public static void StopLastMilestoneStage() => Do(() =>
        {
            StopStage();
            lastMilestoneStageLabel = null;
        });

        /// <summary>Notes the memory in use; the first sample of a label stays.</summary>
        /// <param name="callAnalyse">Makes the report and forgets all samples.</param>
        public static void Memory(string label, bool callAnalyse) => Do(() =>
        {
            memoryUsages.TryAdd(label, GC.GetTotalMemory(false));
            if (!callAnalyse)
                return;

            AnalyseMemory();
            memoryUsages.Clear();
        });

        /// <summary>Allocates nothing for a label that it knows, so it may be called in every frame.</summary>
        public static void Counter(string label)
        {
            if (!Active)
                return;

            lock (SyncRoot)
                counters[label] = counters.GetValueOrDefault(label) + 1;
        }

        /// <summary>Measures one action, whatever is switched off, and writes a line to the standard output.</summary>
        public static void Scope(string label, Action action)
        {
            long memory = GC.GetTotalMemory(false);
            var stopwatch = Stopwatch.StartNew();
            action();
            stopwatch.Stop();
            memory = GC.GetTotalMemory(false) - memory;
            int number = Interlocked.Increment(ref autoIncrement);
            Console.WriteLine(Text(
                $"| {stopwatch.Elapsed.Ticks:d019} / {stopwatch.Elapsed} @ {label}({number}) / {FormatBytes(memory)}"));
        }

        private static void StopStage()
        {
            if (lastMilestoneStageLabel is not null)
                Stop(lastMilestoneStageLabel);
        }

        private static void Do(Action action)
        {
            if (!Active)
                return;

            lock (SyncRoot)
                action();
        }

        private static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
    }
}
