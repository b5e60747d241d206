namespace Engine;

/// <summary>A letter or a picture in a text. Lengths are in ems.</summary>
/// <param name="Color">Without alpha: the text's own.</param>
/// <param name="Advance">With the kerning towards the letter before.</param>
internal readonly record struct TextItem(int Letter, AtlasSprite? Picture, Color32 Color, float Advance, float Kerning)
{
    public bool IsBreak => Letter == '\n';

    public bool IsSpace => Letter == ' ';
}
