/*
 * Represents one figure; its state is Unknown until something sets it.
 */
namespace Vorn.Model;

public sealed class CharacterItem : RootItem
{
    public CharacterState State { get; set; }

    public new CharacterDefinition Definition => (CharacterDefinition)base.Definition!;
}
