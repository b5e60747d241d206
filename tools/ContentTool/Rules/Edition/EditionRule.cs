using Vorn.Model;

namespace ContentTool;

/// <summary>A rule for definitions, texts and the start of the game.</summary>
internal abstract class EditionRule : IContentRule
{
    public IEnumerable<string> Faults(string folder) => Faults(Content.Current).Select(fault => Content.Current.Fault(fault.Definition, fault.Message));

    protected abstract IEnumerable<(EntityDefinitionBase Definition, string Message)> Faults(Content content);
}
