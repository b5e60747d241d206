using Common.Logging;
using Common.Math;
using Common.Resource;

namespace Tormelin;

/// <remarks>The post on the playfield.</remarks>
public sealed partial class TradingPostMediator
{
    private const string PostAsset = "Sprites/trading_post01", RunningTransformName = "running_container";

    private static readonly Vector3F PostPosition = new(5, 0, 5);

    private IResourceLoaderJob? loadJob;

    /// <summary>Until the order has had a state, the griffin is put at his place without a flight.</summary>
    private bool griffinStarted;

    /// <summary>None until its picture has arrived.</summary>
    public IDisplayObject? Post { get; private set; }

    public SpriteTradingPostBehaviour? Griffin { get; private set; }

    private void LoadRepresentation() => loadJob = Facade.ResourceManager.QueueExquisite<SceneObject>(
        PostAsset, loaded => HandleRepresentationLoaded(loaded.GetValueOrDefault(PostAsset)), instantiate: true);

    private void UnloadRepresentation()
    {
        loadJob?.Terminate(drop: true);
        Post?.Destroy();
        (loadJob, Post, Griffin, griffinStarted) = (null, null, null, false);
    }

    private void HandleRepresentationLoaded(SceneObject? loaded)
    {
        loadJob = null;
        if (loaded?.Get<IDisplayObject>() is not { } post)
        {
            Log.Error("TradingPost", "\"{0}\" cannot be shown.", PostAsset);
            return;
        }

        (Post, Griffin) = (post, loaded.GetBelow<SpriteTradingPostBehaviour>(inactive: true));
        post.SetPosition(PostPosition);
        post.SetScene(scene);
        // The picture may come later than the order.
        DisplayRunningSprites(Bridge?.DemandItem);
        ResetGriffin(Bridge?.DemandItem);
    }

    private void DisplayRunningSprites(DemandItem? demand) =>
        Post?.Transform.Object.FindBelow(RunningTransformName, inactive: true)?.SetActive(demand?.ViewState > DemandViewState.Waiting);

    private void ResetGriffin(DemandItem? demand)
    {
        if (demand != null)
            griffinStarted = demand.ViewState != DemandViewState.Undefined;
        if (demand?.ViewState is DemandViewState.Running or DemandViewState.Complete)
            Griffin?.ResetIn();
        else
            Griffin?.ResetOut();
    }

    /// <summary>The window closes when the basket leaves, so what it has earned jumps out of the post.</summary>
    private void ShowRewards(List<RewardDefinition.RewardStruct> rewards) => View.SendNotification(new ScenicIngameIconOneShotNotification
    {
        Position = PostPosition,
        Data = new() { { "items", rewards } },
        Asset = "Sprites/sprite_reward_jumping",
    });

    private void HandleInputEvent(ScenicInputHandler input, float deltaTime)
    {
        if (!isEditing && Bridge != null && Post != null && input.TakesTap(Post.Transform))
            OpenWindow(Bridge);
    }
}
