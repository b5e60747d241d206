using Output;

namespace ContentTool;

/// <summary>Draws the letters of both fonts into pages of distances, with their measures.</summary>
internal static class FontFolder
{
    private static readonly (string Name, string File)[] Fonts =
        [("display", "PlaypenSans_800ExtraBold.ttf"), ("text", "Nunito_800ExtraBold.ttf")];

    public static void Make(OutputFolder output, string sources)
    {
        // One letter tells whether the drawing of letters has changed.
        string probe = Path.GetTempFileName();
        FontPage.Draw("probe", Path.Combine(sources, Fonts[0].File), [.. "?&"]).Save(probe);
        byte[] look = File.ReadAllBytes(probe);
        File.Delete(probe);

        Parallel.ForEach(Fonts, font =>
        {
            string path = Path.Combine(sources, font.File);
            int[] letters = [.. Letters.Drawn];
            output.Make($"fonts/{font.Name}.font", [.. look, .. File.ReadAllBytes(path), .. letters.SelectMany(BitConverter.GetBytes)],
                file => FontPage.Draw(font.Name, path, letters).Save(file));
        });
    }
}
