/*
 * Handles the commands that create one character or a list of them. Both go through the proxy,
 * which is given SetUp to decide the state, and then hand the result to the notification's
 * callback if there is one.
 */
namespace Vorn.Controller;

/// <summary>Makes the figures that walk the playfield, and decides whether the player's world is ready for them.</summary>
public sealed class CharacterModule : ModuleBase
{
    private readonly CharacterProxy proxy;

    public CharacterModule(IMvcHandler mvc, string userProxyName) : base(mvc, userProxyName)
    {
        proxy = AddProxy(new CharacterProxy());
        AddCommand<CharacterCreateSingleNotification>("Create character failed: ", CreateSingle, changesWorld: false);
        AddCommand<CharacterCreateListNotification>("Create character failed: ", CreateList, changesWorld: false);
    }

    protected override Exception CreateFailure(string message, Exception cause) =>
        new CharacterModuleException(message, cause);

    private void CreateSingle(CharacterCreateSingleNotification notification)
    {
        var character = proxy.CreateCharacter(notification.Definition, notification.Owner, SetUp);
        notification.Callback?.Invoke(character);
    }

    private void CreateList(CharacterCreateListNotification notification)
    {
        var characters = proxy.CreateCharacters(notification.Definitions, notification.Owner, SetUp);
        notification.Callback?.Invoke(characters);
    }

    /// <summary>
    /// Checks the definition's requirements against the world as it is at creation; nothing in this
    /// module looks at them again when the world changes later.
    /// </summary>
    private void SetUp(CharacterItem character) => character.State =
        character.Definition.FulfilsAllRequirements(World) ? CharacterState.OK : CharacterState.NoRequirements;
}
