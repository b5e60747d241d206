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
        new(Storeroom + "-empty", Open),
        new(Storeroom + "-goods", OpenGoods) { Setup = new() { Day = 3 } },
    ];

    /// <summary>A request that names no store shows the first.</summary>
    public static void Open(HeadlessGame game) => game.Send(new ScenicInventoryEventNotification { Event = ViewEventAction.Open });

    public static void OpenGoods(HeadlessGame game) => game.Window("hud_base").Click("storeroom/button");
}
