/*
 * Announces new figures together; CharacterProxy sends it only for figures whose state is not
 * Unknown.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class CharacterCreatedNotification : CustomViewNotification<CharacterCreatedNotification>
{
    public required IReadOnlyList<CharacterItem> CharacterItems;

    /// <summary>The object that requested them.</summary>
    public object? Owner;
}
