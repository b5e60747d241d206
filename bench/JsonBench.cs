/*
 * Makes up a list of building records as JSON text, then reads it again and again in two timed
 * steps: Parse turns the text into plain objects, and DecodeToObject maps these to the typed
 * classes below. The keys written by MakeFile and those in the Property attributes have to agree.
 */
using System.Globalization;
using System.Text;
using Common.Serialization;

namespace Bench;

/// <summary>What it costs to read a definition file of 1 MB.</summary>
internal static class JsonBench
{
    public static void Run()
    {
        // 1 << 20 is 1,048,576 characters, each one byte in UTF-8 as the text is pure ASCII. It is
        // made once, outside of the timing.
        string json = MakeFile(1 << 20);
        var handler = new JsonHandler();
        int count = 0;
        var watch = new Stopwatches(2);
        watch.Run(() =>
        {
            object? decoded = handler.Parse(json);
            watch.Lap(0);
            count = ((List<Definition>)handler.DecodeToObject(decoded, typeof(List<Definition>))!).Count;
            watch.Lap(1);
        });
        Console.WriteLine(
            $"{json.Length / 1e6:0.0} MB, {count} definitions: {watch.Median(0) / 1000:0.0} ms to decode, "
            + $"{watch.Median(1) / 1000:0.0} ms to map, {watch.AllocatedPerFrame / 1e6:0.0} MB allocated");
    }

    private static string MakeFile(int length)
    {
        var text = new StringBuilder("[");
        // The length is checked before a record is added, so the text ends at most one record and
        // the bracket beyond the limit. The first record has the id 20000, the share 1.5 and the
        // rewards 20001 to 20003.
        for (int id = 20000; text.Length < length; id++)
        {
            // Only the opening bracket stands there before the first record, which therefore gets
            // no comma. The spaces between the last braces are needed: four closing braces in a
            // row do not compile in a string with two dollar signs.
            text.Append(text.Length > 1 ? "," : "").Append(CultureInfo.InvariantCulture, $$"""
                {"P1":{{id}},"P2":"building_{{id}}","P7":true,"P10":{{id % 7}}.5,"P58":[{{id + 1}},{{id + 2}},{{id + 3}}],
                 "P59":60,"P60":"Windmill","P61":{"P3":12,"P1":{{id % 50}} } }
                """);
        }

        return text.Append(']').ToString();
    }

    public sealed class Definition
    {
        [Property("P1")] public uint Id;
        [Property("P2")] public string Alias = "";
        [Property("P7")] public bool IsActive;
        [Property("P10")] public float Share;
        [Property("P58")] public uint[] RewardsIds = [];
        [Property("P59")] public int Duration;
        /// <summary>
        /// The text holds the name "Windmill", not a number, so the mapping of enum names is
        /// measured as well.
        /// </summary>
        [Property("P60")] public Kind Kind;
        [Property("P61")] public Price Price = new();
    }

    public sealed class Price
    {
        [Property("P1")] public uint CurrencyId;
        [Property("P3")] public int Amount;
    }

    public enum Kind
    {
        Bakery,
        Windmill,
    }
}
