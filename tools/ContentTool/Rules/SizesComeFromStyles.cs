namespace ContentTool;

/// <summary>No window sets a font size of its own, so that all of them write alike.</summary>
internal sealed class SizesComeFromStyles : IContentRule
{
    public IEnumerable<string> Faults(string folder) =>
        from file in Directory.GetFiles(Path.Combine(folder, "blueprints", "UI"), "*.xml", SearchOption.AllDirectories).Order()
        where Path.GetFileName(file) != "text_styles.xml"
        from line in File.ReadLines(file).Index()
        where line.Item.Contains("FontSize=", StringComparison.Ordinal)
        select $"UI/{Path.GetFileName(file)}:{line.Index + 1}: sets a FontSize; take a style of UI/text_styles.xml, or add one there";
}
