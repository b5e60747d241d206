namespace Engine;

/// <summary>Names of the groups that cameras and pointers can leave out.</summary>
public static class Layers
{
    public const int Default = 0, UI = 5;

    private static readonly string[] Names = ["Default", "", "", "", "", "UI", "", "", "TileObjectSprite", "IngameIcon", "Character"];

    /// <summary>-1 if there is no such layer.</summary>
    public static int Number(string name) => name.Length == 0 ? -1 : Array.IndexOf(Names, name);

    /// <summary>Empty for a number without a name.</summary>
    public static string Name(int number) => number >= 0 && number < Names.Length ? Names[number] : "";

    /// <summary>The bit of a layer in a camera's mask.</summary>
    public static int Bit(int number) => 1 << number;
}
