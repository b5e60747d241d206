/*
 * Builds the edition and puts its files into the output only if there are no faults. New numbers
 * are saved after that check, so a failed run leaves the list of numbers as it was.
 */
using Output;

namespace ContentTool;

/// <summary>The finished form of the edition: numbered definitions, transactions, catalogues, descriptions.</summary>
internal static class EditionFolder
{
    public static Edition Make(OutputFolder output)
    {
        var edition = Edition.Read();
        // The list runs the lazy iterator to its end, because writing adds faults that the check
        // below must see.
        var files = edition.Files().ToList();
        if (edition.Faults.Count > 0)
            throw new AggregateException(edition.Faults.Select(fault => new ContentException(fault)));
        edition.KeepNumbers();
        foreach (var (name, content) in files)
            output.Put(name, content);
        return edition;
    }
}
