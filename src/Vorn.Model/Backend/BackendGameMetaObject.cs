/*
 * Names, by its id, the game that BackendVask.GetGameMeta asks for.
 */
namespace Vorn.Model;

public sealed class BackendGameMetaObject
{
    public long GameId { get; set; }
}
