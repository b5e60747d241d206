using Common.Mvc;

namespace Vorn.Model.Tests;

/// <summary>A small world whose content is written into the test, one JSON list for each group.</summary>
internal sealed class TestWorld
{
    private readonly RecordingView view = new();

    public TestWorld(params (uint Group, string Json)[] content)
        : this(0, content)
    {
    }

    public TestWorld(uint edition, params (uint Group, string Json)[] content)
    {
        Content = new(edition);
        JsonMapper.LoadList(Content, content.ToDictionary(file => $"{file.Group}", file => file.Json));
        Items = new(Content);
        Player = new(Items, new(), 100) { View = view };
        Player.OnRegister();
        Player.UpdateTick(1000);
    }

    public DefinitionManager Content { get; }

    public ItemManager Items { get; }

    public PlayerProxy Player { get; }

    /// <summary>What the views have been told since the last call.</summary>
    public List<IViewNotification> TakeSent()
    {
        List<IViewNotification> sent = [.. view.Sent];
        view.Sent.Clear();
        return sent;
    }

    /// <summary>A proxy that talks to the views of this world.</summary>
    public T Connect<T>(T proxy)
        where T : IModelProxy
    {
        proxy.View = view;
        return proxy;
    }

    public T Create<T>(uint definitionId)
        where T : RootItem => Player.Create<T>(Content.Roots[definitionId]!)!;

    private sealed class RecordingView : View
    {
        public List<IViewNotification> Sent { get; } = [];

        public override void SendNotification(IViewNotification notification) => Sent.Add(notification);
    }
}
