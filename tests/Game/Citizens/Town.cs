using System.Numerics;
using Common.Tree;

namespace Tormelin.Tests;

/// <summary>What is seen of citizens and animals, and short cuts to what concerns them.</summary>
internal static class Town
{
    /// <summary>A new game with enough satisfied people for the crowd of a level.</summary>
    public static HeadlessGame Start(int level)
    {
        var game = HeadlessGame.Start();
        // Its bubble would hide those who pass.
        game.Fire(game.Building("farm01"), new ApplyEvent());
        game.SetStock("joy", 100);
        game.SetStock("folk", 100);
        game.SetStock("meter_worldlevel", level);
        game.Run(1);
        return game;
    }

    /// <summary>All of a kind that is seen on the land.</summary>
    public static List<T> Seen<T>(this HeadlessGame game)
        where T : Component
    {
        var scene = (ScenicSceneDefault)game.Facade.RepresentationManager.GetItemRepresentation(game.Building("castle01"))!.Scene!;
        return [.. scene.DisplayObjects.Select(shown => shown.Transform.Object.GetBelow<T>()).OfType<T>()];
    }

    /// <summary>The icons over the land.</summary>
    public static IEnumerable<SceneObject> Icons() =>
        SceneObject.Find($"_{nameof(ScenicIngameIconViewComponent)}")?.Children.Where(icon => icon.Active) ?? [];

    public static IEnumerable<ViewCitizenTaskEntity?> Tasks(this HeadlessGame game) =>
        game.Game.Mvc.View.Mediator<ScenicCitizenTaskMediator>()!.GetTasks().Values;

    public static CharacterDisplayObject FigureOf(this HeadlessGame game, RootItem citizen) =>
        (CharacterDisplayObject)game.Facade.RepresentationManager.GetItemRepresentation(citizen)!;

    public static string? Clip(this Component figure) => figure.Object.Get<ClipPlayer>()!.Current;

    /// <summary>The name of the bubble over a figure, if it has one.</summary>
    public static string? Bubble(this CharacterDisplayObject figure) => Icons()
        .Where(icon => icon.Get<IDisplayObject>()!.Position with { Y = 0 } == figure.Position)
        .Select(icon => icon.Name.Split('(')[0]).FirstOrDefault(name => name.StartsWith("citizen_", StringComparison.Ordinal));

    public static void Tap(this HeadlessGame game, CharacterDisplayObject figure) =>
        game.Tap(figure.Transform.Position + new Vector3(0, 0.25f, 0));

    public static void Fire(this HeadlessGame game, IBehaviourActor actor, IBehaviourTreeEvent happening) =>
        game.Execute(new BehaviourFireEventRegisteredNotification { BehaviourActor = actor, BehaviourTreeEvent = happening });

    public static void TearUpStreets(this HeadlessGame game)
    {
        foreach (var street in game.World.Streets.GetSnapshot())
            game.Fire(street, new RemoveEvent());
        game.RunUntil(() => game.World.Streets.Count == 0);
        game.Run(1);
    }

    /// <summary>The shortest one that can be walked.</summary>
    public static void LayStreet(this HeadlessGame game)
    {
        game.Move(game.Build("path01"), 12, -1);
        game.Move(game.Build("path01"), 13, -1);
    }

    public static void Move(this HeadlessGame game, TileObjectItem item, int x, int z, byte rotation = 0) => game.Execute(
        new PlayfieldTileObjectPlaceNotification { TileObjectItem = item, PositionTileX = x, PositionTileZ = z, Rotation = rotation });
}
