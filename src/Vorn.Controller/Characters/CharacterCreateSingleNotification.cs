/*
 * Asks for one character of the given definition.
 */
namespace Vorn.Controller;

public sealed class CharacterCreateSingleNotification : CustomControllerNotification<CharacterCreateSingleNotification>
{
    public required CharacterDefinition Definition;

    /// <summary>Passed on with the announcement.</summary>
    public object? Owner;

    /// <summary>
    /// Called after the proxy has returned the character; may be left out.
    /// </summary>
    public Action<CharacterItem>? Callback;
}
