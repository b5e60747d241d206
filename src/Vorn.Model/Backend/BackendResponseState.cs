/*
 * Tells how a backend request ended; BackendProxy adopts a new user's id only on OK.
 */
namespace Vorn.Model;

public enum BackendResponseState
{
    Unknown = 0,
    OK = 200,
    Error = 400,
}
