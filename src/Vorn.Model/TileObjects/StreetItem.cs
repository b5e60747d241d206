/*
 * Narrows Definition to StreetDefinition; a definition of another class makes the cast throw.
 */
namespace Vorn.Model;

public sealed class StreetItem : TileObjectItem
{
    public new StreetDefinition Definition => (StreetDefinition)base.Definition;
}
