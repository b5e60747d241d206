/*
 * Extends TestGame with the steps that tile object tests share: placing, moving, firing events,
 * and building or replacing through an offer. Playfield supplies the land on first use, and Place,
 * Build and Replace all rely on it, so the content of a test that uses them has to include both
 * Playfields and Ground. Offer creates the offer that Build and Replace then take.
 */
namespace Vorn.Controller.Tests;

/// <summary>What the tests of tile objects do again and again, on a playfield whose tiles 0 to 20 the player owns.</summary>
internal static class FieldSteps
{
    public const uint Coins = 12;

    public static readonly (uint, string) Playfields = (17, """[{"i":17}]""");
    public static readonly (uint, string) Ground = (21, """[{"i":21,"SvgPathData":"M 0 0 H 20 V 20"}]""");

    /// <summary>
    /// Returns the first playfield the game already has, so repeated calls within a test give the
    /// same one. If there is none, it books the ground 21 and then the playfield 17.
    /// </summary>
    public static PlayfieldItem Playfield(this TestGame game)
    {
        if (game.Items.Playfields.First is { } playfield)
            return playfield;

        game.Book(21);
        return game.Book<PlayfieldItem>(17);
    }

    /// <summary>A new object, whose rules have run once.</summary>
    public static T Place<T>(this TestGame game, uint definition, int x = 5, int z = 5)
        where T : TileObjectItem
    {
        var tileObject = game.Book<T>(definition);
        game.Move(tileObject, x, z, game.Playfield());
        return tileObject;
    }

    /// <summary>
    /// Without a playfield the object stays on the one it stands on, so an object that is not on
    /// one yet needs it named. Rotation is sent as 0 unless given, not as the object's current
    /// value, so moving a turned object without it turns it back.
    /// </summary>
    public static void Move(
        this TestGame game, TileObjectItem tileObject, int x, int z, PlayfieldItem? playfield = null, byte rotation = 0) =>
        game.Execute(new PlayfieldTileObjectPlaceNotification
        {
            TileObjectItem = tileObject,
            PlayfieldItem = playfield,
            PositionTileX = x,
            PositionTileZ = z,
            Rotation = rotation,
            SetBehaviour = true,
        });

    /// <summary>
    /// The event goes to the rules registered for the actor, so a removed object, whose rules have
    /// ended, no longer reacts.
    /// </summary>
    public static void Fire(this TestGame game, IBehaviourActor actor, IBehaviourTreeEvent treeEvent) => game.Execute(
        new BehaviourFireEventRegisteredNotification { BehaviourActor = actor, BehaviourTreeEvent = treeEvent });

    /// <summary>
    /// This judges the offer but charges nothing yet. It relies on Execute running the callback
    /// before it returns.
    /// </summary>
    public static OfferItem Offer(this TestGame game, uint definition, ushort count = 1)
    {
        OfferItem? offer = null;
        game.Execute(new OfferCreateSingleNotification
        {
            Definition = game.Content.Offers[definition]!,
            Count = count,
            Callback = created => offer = created,
        });
        return offer!;
    }

    /// <summary>
    /// The default position 5, 5 lies on owned ground, and it is also where Place puts objects, so
    /// a test that uses both needs to pass other tiles.
    /// </summary>
    public static void Build(this TestGame game, OfferItem offer, int x = 5, int z = 5) => game.Execute(
        new PlayfieldTileObjectPlaceOfferNotification
        {
            OfferItem = offer,
            PlayfieldItem = game.Playfield(),
            PositionTileX = x,
            PositionTileZ = z,
        });

    /// <summary>
    /// No position is sent, since the new object takes over the place of the old one.
    /// </summary>
    public static void Replace(this TestGame game, OfferItem offer, TileObjectItem old, bool isDowngrade = false) =>
        game.Execute(new PlayfieldTileObjectReplaceOfferNotification
        {
            OfferItem = offer,
            PlayfieldItem = game.Playfield(),
            ReplaceTileObjectItem = old,
            IsDowngrade = isDowngrade,
        });
}
