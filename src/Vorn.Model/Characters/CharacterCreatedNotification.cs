using Common.Mvc;

namespace Vorn.Model;

public sealed class CharacterCreatedNotification : CustomViewNotification<CharacterCreatedNotification>
{
    public required IReadOnlyList<CharacterItem> CharacterItems;

    /// <summary>Whoever asked for them.</summary>
    public object? Owner;
}
