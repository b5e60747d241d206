/*
 * Turns the stopwatches, memory samples and counters that Micro gathers into texts for a log.
 * Analyse stops the main stopwatch, takes one more memory sample and joins the three single
 * reports. Each of those hands a header, a lazy source of lines and a closing text to Report,
 * which runs them under SyncRoot, or returns an empty array while Active is off.
 */
namespace Common.Utility;

public static partial class Benchmark
{
    public static partial class Micro
    {
        private const int SplitOutput = 10;
        private const string Line72Chars = "------------------------------------------------------------------------\n";

        private static readonly string[] Units = ["B", "KB", "MB", "GB"];

        /// <summary>All reports: times, memory, counters.</summary>
        public static IReadOnlyList<string> Analyse()
        {
            // The lock is reentrant, so Memory and the reports can take it again on this thread,
            // and all three reports show the same state.
            lock (SyncRoot)
            {
                mainStopwatch.Stop();
                Memory("Benchmark.Micro.Analyse", false);
                return [.. AnalyseTimer(), .. AnalyseMemory(), .. AnalyseCounter()];
            }
        }

        /// <summary>Stops what still runs, and marks it so.</summary>
        public static IReadOnlyList<string> AnalyseTimer() => Report(
            "| Stopwatches:\n",
            () => stopwatches.Select(pair =>
            {
                // Has to be read before Stop, or every entry would say "normal"; a later report
                // does say so for a watch stopped here.
                string how = pair.Value.IsRunning ? "autostop" : "normal";
                pair.Value.Stop();
                var elapsed = pair.Value.Elapsed;
                return Text($"| {elapsed.Ticks:d019} / {elapsed} @ {pair.Key} ({how})\n");
            }),
            () => Text($"{Line72Chars}| Total:  {mainStopwatch.Elapsed} / {mainStopwatch.Elapsed.Ticks}\n"));

        public static IReadOnlyList<string> AnalyseMemory() => Report(
            "| Memory usage:\n",
            () => memoryUsages.Select(pair => Text($"| {FormatBytes(pair.Value)} @ {pair.Key} raw: {pair.Value}\n")),
            () =>
            {
                // Without samples, DefaultIfEmpty supplies a 0, where Max alone would throw.
                long peak = memoryUsages.Values.DefaultIfEmpty().Max();
                return Text($"{Line72Chars}| Peak: {FormatBytes(peak)} ({peak})\n");
            });

        public static IReadOnlyList<string> AnalyseCounter() => Report(
            "| Counters:\n", () => counters.Select(pair => Text($"| {pair.Value} @ {pair.Key}\n")), () => "\n");

        public static string FormatBytes(long bytes)
        {
            double value = bytes;
            int unit = 0;
            // 1536 is divided once and gives "1.5 KB". GB is the last unit, so 2048 GB stays as it
            // is, and a negative difference stays in B.
            for (; value >= 1024 && unit < Units.Length - 1; unit++)
                value /= 1024;
            return Text($"{value:0.##} {Units[unit]}");
        }

        // Platform logs cut long entries, so a report comes in texts of ten lines.
        private static string[] Report(string header, Func<IEnumerable<string>> lines, Func<string> end)
        {
            if (!Active)
                return [];

            lock (SyncRoot)
            {
                // The lazy lines run here, inside the lock and before end(); 23 lines give texts
                // of 10, 10 and 3.
                string[] texts =
                    [.. lines().Chunk(SplitOutput).Select(part => header + Line72Chars + string.Concat(part))];
                if (texts.Length == 0)
                    texts = [header + Line72Chars];
                for (int i = 0; i < texts.Length - 1; i++)
                    texts[i] += Line72Chars + "\n";
                texts[^1] += end();
                return texts;
            }
        }
    }
}
