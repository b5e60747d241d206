namespace Vorn.Scenic;

/// <summary>What a mediator shows: a window, or a part of the scene.</summary>
#pragma warning disable CA1040 // only a mark: each mediator knows its own component
public interface IScenicViewComponent;
#pragma warning restore CA1040
