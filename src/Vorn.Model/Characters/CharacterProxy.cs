using Common.Mvc;

namespace Vorn.Model;

/// <summary>Makes the figures of the playfield, which are never saved, and announces them.</summary>
public sealed class CharacterProxy : CustomProxy<CharacterProxy>
{
    public const ushort DefaultCount = 1;

    /// <summary>The callback decides the state; a figure whose state stays unknown is not announced.</summary>
    public CharacterItem CreateCharacter(
        CharacterDefinition characterDefinition, object? owner, Action<CharacterItem>? characterItemCallback)
    {
        var character = SetUp(characterDefinition, characterItemCallback);
        if (character.State != CharacterState.Unknown)
            Announce([character], owner);
        return character;
    }

    /// <summary>Gives and announces only those whose state is known.</summary>
    public List<CharacterItem> CreateCharacters(
        IEnumerable<CharacterDefinition> characterDefinitions, object? owner, Action<CharacterItem>? characterItemCallback)
    {
        var characters = characterDefinitions.Select(definition => SetUp(definition, characterItemCallback))
            .Where(character => character.State != CharacterState.Unknown).ToList();
        if (characters.Count > 0)
            Announce(characters, owner);
        return characters;
    }

    private static CharacterItem SetUp(CharacterDefinition definition, Action<CharacterItem>? callback)
    {
        var character = ItemManager.CreateMemory<CharacterItem>(definition)!;
        callback?.Invoke(character);
        return character;
    }

    private void Announce(IReadOnlyList<CharacterItem> characters, object? owner) =>
        SendNotification(new CharacterCreatedNotification { CharacterItems = characters, Owner = owner });
}
