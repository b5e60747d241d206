/*
 * Carries a message and, optionally, the exception that caused it.
 */
namespace Vorn.Controller;

public sealed class RemoteModuleException(string message, Exception? cause = null) : Exception(message, cause);
