/*
 * Asks for several characters at once, one batch for the proxy.
 */
namespace Vorn.Controller;

public sealed class CharacterCreateListNotification : CustomControllerNotification<CharacterCreateListNotification>
{
    public required IEnumerable<CharacterDefinition> Definitions;

    /// <summary>Passed on with the announcement.</summary>
    public object? Owner;

    /// <summary>
    /// Called once with the whole list; may be left out.
    /// </summary>
    public Action<IReadOnlyList<CharacterItem>>? Callback;
}
