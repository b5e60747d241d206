namespace ContentTool;

/// <summary>A rule for definitions, texts and the start of the game.</summary>
internal abstract class EditionRule : IContentRule
{
    public IEnumerable<string> Faults(string folder) => Faults(Content.Current);

    public abstract IEnumerable<string> Faults(Content content);
}
