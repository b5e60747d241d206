/*
 * Narrows Definition to IdleBuildingDefinition; a definition of another class makes the cast
 * throw.
 */
namespace Vorn.Model;

public sealed class IdleBuildingItem : TileObjectItem
{
    public new IdleBuildingDefinition Definition => (IdleBuildingDefinition)base.Definition;
}
