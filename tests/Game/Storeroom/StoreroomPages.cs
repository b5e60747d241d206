namespace Tormelin.Tests;

internal sealed class StoreroomPages : IPages
{
    public const string Storeroom = "popup_inventory";

    private static readonly string[] Presents =
        ["fountain01", "cottage01", "icecart01", "scarecrow01", "scarecrow01", "sundial01", "captainhouse01", "carousel01", "bench01"];

    public IEnumerable<Page> Pages =>
    [
        new(Storeroom, game =>
        {
            foreach (string present in Presents)
                game.Give(present);
            Open(game);
        }),
        new(Storeroom + "-empty", game => Open(game)),
        new(Storeroom + "-goods", game => Open(game, "stored_goods")) { Setup = new() { Day = 3 } },
    ];

    public static void Open(HeadlessGame game, string? store = null) => game.Send(new ScenicInventoryEventNotification
    {
        Event = ViewEventAction.Open,
        Data = store == null ? null : new() { ["activeInventoryID"] = game.Definition<RepositoryDefinition>(store).Id },
    });
}
