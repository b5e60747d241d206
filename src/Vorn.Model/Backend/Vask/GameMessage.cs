/*
 * Asks for one game by its id, with a "get" on /v1/game.
 */
namespace Vorn.Model.Backend.Vask;

public sealed class GameMessage() : MessageBase("/v1/game", "get")
{
    [Property("id", Required = Required.Always)] public long GameId { get; set; }
}
