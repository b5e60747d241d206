namespace Tormelin.Service;

/// <param name="Transaction">The text that a world books.</param>
internal sealed record Gift(long Id, string Transaction);
