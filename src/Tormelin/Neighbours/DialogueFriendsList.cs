namespace Tormelin;

/// <summary>A row for each neighbour, the highest level first, made where the template stands.</summary>
public sealed class DialogueFriendsList : DialogueBase
{
    public SceneObject? LoadingIndicator;

    /// <summary>Shown while there is neither a row nor a request.</summary>
    public SceneObject? EmptyHint;

    /// <summary>Has a <see cref="DialogueSocialUser"/>.</summary>
    public SceneObject? BlueprintFriend;

    private readonly List<DialogueSocialUser> rows = [];
    private SceneObject? itemsParent;

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        itemsParent ??= BlueprintFriend!.Parent;
        ScenicUIHelper.HideBlueprints(BlueprintFriend);
        LoadContent();
    }

    public override void Unload()
    {
        RemoveRows();
        base.Unload();
    }

    public void EnableLoadingIndicator(bool enable)
    {
        LoadingIndicator?.SetActive(enable);
        EmptyHint?.SetActive(!enable && rows.Count == 0);
    }

    /// <summary>Among equal levels the later entry comes first, and of two entries for one friend only the upper one is shown.</summary>
    public void SetFriends(IReadOnlyList<FriendAsset>? friends, IController controller)
    {
        RemoveRows();
        foreach (var friend in (friends ?? []).OrderBy(friend => friend.Level).Reverse().DistinctBy(friend => friend.NetworkId))
        {
            var item = ScenicUIHelper.CreateChild(itemsParent!, BlueprintFriend);
            item.Name = $"{friend.Level:000}";
            if (item.Get<DialogueSocialUser>() is not { } row)
            {
                item.Destroy();
                continue;
            }

            row.SetUser(friend, controller);
            row.Load(Facade);
            rows.Add(row);
        }

        itemsParent!.Get<UIRepositionGrid>()?.Reposition();
        itemsParent.Get<WidgetEntrance>()?.Play();
        var view = itemsParent.GetAbove<UiScrollView>(inactive: true);
        view?.VerticalBar?.Object.SetActive(rows.Count > 0);
        view?.ResetPosition();
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    private void RemoveRows()
    {
        rows.ForEach(row => row.Unload());
        rows.Clear();
        itemsParent?.DestroyAllChildren();
    }
}
