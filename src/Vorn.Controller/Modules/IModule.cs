namespace Vorn.Controller;

/// <summary>A part of the game that answers notifications from its construction until it is disposed.</summary>
#pragma warning disable CA1040 // only a mark: the shell keeps and disposes its modules by it
public interface IModule : IDisposable;
#pragma warning restore CA1040
