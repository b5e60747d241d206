/*
 * Carries the message and cause of a failed character command.
 */
namespace Vorn.Controller;

public sealed class CharacterModuleException(string message, Exception? cause = null) : Exception(message, cause);
