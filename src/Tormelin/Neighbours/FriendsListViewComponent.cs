namespace Tormelin;

/// <summary>Drives the list of the neighbours; what it is told before the window is there is kept.</summary>
public sealed class FriendsListViewComponent(ScenicViewProxy facade, IController controller, string asset)
    : ScenicPromptViewComponentBase(facade, asset)
{
    private IReadOnlyList<FriendAsset>? friends;
    private bool isLoading;

    private DialogueFriendsList? Dialogue => IsReady ? Window.GetProcessor<DialogueFriendsList>() : null;

    public void SetFriends(IReadOnlyList<FriendAsset>? list)
    {
        friends = list;
        if (IsReady)
            Refresh();
    }

    public void EnableLoadingIndicator(bool enable)
    {
        isLoading = enable;
        Dialogue?.EnableLoadingIndicator(enable);
    }

    public override void Refresh()
    {
        base.Refresh();
        Dialogue?.SetFriends(friends, controller);
        Dialogue?.EnableLoadingIndicator(isLoading);
    }
}
