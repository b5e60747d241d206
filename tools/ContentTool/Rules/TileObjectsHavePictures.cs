using System.Text.Json;

namespace ContentTool;

/// <summary>Whatever a description puts together has been drawn; a moving part is a row of pictures.</summary>
internal sealed class TileObjectsHavePictures : IContentRule
{
    public IEnumerable<string> Faults(string folder)
    {
        var pictures = Directory.GetFiles(Path.Combine(folder, "sprites"), "*.webp", SearchOption.AllDirectories)
            .Select(Path.GetFileNameWithoutExtension).ToHashSet();
        return from file in Directory.GetFiles(Path.Combine(folder, "Export"), "tiles__objects__*")
               from level in JsonDocument.Parse(File.ReadAllBytes(file)).RootElement.GetProperty("levels").EnumerateObject()
               let parts = level.Value.GetProperty("sprites").EnumerateArray().Select(part => part.GetProperty("asset").GetString())
               from name in parts.Prepend(level.Value.GetProperty("asset_name").GetString())
               where !pictures.Contains(name) && !pictures.Contains($"{name}_0")
               select $"{Path.GetFileName(file)}: the picture {name} is missing";
    }
}
