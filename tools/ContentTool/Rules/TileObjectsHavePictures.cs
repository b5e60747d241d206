using System.Text.Json;

namespace ContentTool;

/// <summary>Whatever a description puts together has been drawn; a moving part is a row of pictures.</summary>
internal sealed class TileObjectsHavePictures : IContentRule
{
    private const string Prefix = "tiles__objects__";

    public IEnumerable<string> Faults(string folder)
    {
        var pictures = Directory.GetFiles(Path.Combine(folder, "sprites"), "*.webp", SearchOption.AllDirectories)
            .Select(Path.GetFileNameWithoutExtension).ToHashSet();
        return from file in Directory.GetFiles(Path.Combine(folder, "Export"), $"{Prefix}*")
               from level in JsonDocument.Parse(File.ReadAllBytes(file)).RootElement.GetProperty("levels").EnumerateObject()
               let parts = level.Value.GetProperty("sprites").EnumerateArray().Select(part => part.GetProperty("asset").GetString())
               from name in parts.Prepend(level.Value.GetProperty("asset_name").GetString())
               where !pictures.Contains(name) && !pictures.Contains($"{name}_0")
               let thing = Path.GetFileName(file)[Prefix.Length..].Split("_desc")[0]
               select $"assets/Art/World: there is no model {name} for {thing}";
    }
}
