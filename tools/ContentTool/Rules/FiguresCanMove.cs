using Engine;
using Tormelin;
using Vorn.Model;
using Vorn.Scenic;

namespace ContentTool;

/// <summary>Every character and every bird has a blueprint with the scripts and clips by which the game moves it.</summary>
internal sealed class FiguresCanMove : IContentRule
{
    public IEnumerable<string> Faults(string folder)
    {
        Assets.Root = folder;
        GameComponents.Register();
        var content = Content.Current;
        return [.. from definition in content.Definitions.Roots.Entries
                   from missing in definition is CharacterDefinition ? Check($"Characters/{definition.Asset}", LacksToWalk)
                       : definition.Family == Family.WidgetBird ? Check($"Sprites/{definition.Asset}", LacksToFly)
                       : []
                   select content.Fault(definition, missing)];
    }

    private static IEnumerable<string> Check(string alias, Func<SceneObject, IEnumerable<string>> lacks)
    {
        try
        {
            return lacks(Assets.Get<SceneObject>(alias)).Select(missing => $"{alias} has no {missing}");
        }
        catch (AssetException failure)
        {
            return [failure.Message];
        }
    }

    private static IEnumerable<string> LacksToWalk(SceneObject figure) =>
        figure.Get<CharacterDisplayObject>() == null ? [nameof(CharacterDisplayObject)]
        : figure.GetBelow<CharacterControllerDefault>(inactive: true) is not { } controller ? [nameof(CharacterControllerDefault)]
        : LacksClips(controller, [
            "idle", CitizenBehaviours.Attention, CitizenBehaviours.Joy, CitizenBehaviours.Sad,
            .. controller.WalkAnimations.SelectMany(walk => new[] { $"{walk}_front", $"{walk}_back" })]);

    private static IEnumerable<string> LacksToFly(SceneObject figure) =>
        figure.Get<IDisplayObject>() == null ? [nameof(IDisplayObject)]
        : figure.Get<SpriteBirdBehaviour>() is not { } bird ? [nameof(SpriteBirdBehaviour)]
        : LacksClips(bird, [bird.AnimationIdle, bird.AnimationFly]);

    private static IEnumerable<string> LacksClips(Component script, string[] names) =>
        names.Except(script.Object.Get<ClipPlayer>()?.Clips.Select(clip => clip.Name) ?? []).Select(name => $"clip \"{name}\"");
}
