namespace Tormelin;

/// <summary>Opens the list of the neighbours, and connects the player with them.</summary>
/// <param name="asset">The window's blueprint, such as "UI/popup_social_friendslist".</param>
public sealed class FriendsListMediator(string asset) : ScenicMediator<FriendsListMediator>
{
    private const string OpenParameter = "FriendsList", ConnectParameter = "FacebookConnect", InviteParameter = "FacebookInvite";
    private const string LeaveParameter = "logout_facebook";
    private const int FriendsLimit = 20;

    private FriendsListViewComponent? viewComponent;

    /// <summary>What the network is doing for the player. It goes on when the window is closed.</summary>
    private Job currentJob;

    private enum Job
    {
        None = 0,
        Connecting = 1,
        RequestingFriends = 2,
    }

    private bool IsConnected => !Facade.SettingManager.IsDefault(Setting.SocialFacebookConnected);

    public override void OnRegister() => View.RegisterObserver(
        this, [ScenicDefaultCustomEventNotification.ID, RemoteAccountConnectedNotification.ID, RemoteFriendListRequestedNotification.ID]);

    public override void Unload()
    {
        Close();
        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case ScenicDefaultCustomEventNotification { Event: ViewEventAction.Open, Parameter: OpenParameter } when viewComponent == null:
                Open();
                RequestFriends();
                break;
            case RemoteAccountConnectedNotification:
                SetJob(Job.None);
                viewComponent?.SetFriends(null);
                // Also after a goodbye that nobody heard.
                if (viewComponent != null)
                    RequestFriends();
                break;
            case RemoteFriendListRequestedNotification answer:
                SetJob(Job.None);
                viewComponent?.SetFriends(answer.Friends);
                break;
        }
    }

    private void Open()
    {
        viewComponent = new(Facade, Controller, ScenicPromptViewComponentBase.WindowName(asset));
        viewComponent.OnEvent += HandleEvent;
        viewComponent.OnLoadFailedEvent += _ => Close();
        SetJob(currentJob);
        viewComponent.Load();
    }

    private void Close()
    {
        viewComponent?.Dispose();
        viewComponent = null;
    }

    private void SetJob(Job job)
    {
        currentJob = job;
        viewComponent?.EnableLoadingIndicator(job != Job.None);
    }

    private void HandleEvent(object sender, ViewEventArguments arguments)
    {
        switch (arguments)
        {
            case { Event: ViewEventAction.Close or ViewEventAction.Back }:
                Close();
                break;
            case { StringParameter: ConnectParameter } when currentJob == Job.None && !IsConnected:
                SetJob(Job.Connecting);
                Controller.ExecuteCommand(new SocialLoginNotification { Network = SocialNetwork.Facebook });
                break;
            case { StringParameter: LeaveParameter } when currentJob == Job.None:
                SetJob(Job.Connecting);
                Controller.ExecuteCommand(
                    new RemoteAccountConnectRequestNotification { Network = SocialNetwork.Facebook, Action = "disconnect" });
                break;
            case { StringParameter: InviteParameter }:
                Controller.ExecuteCommand(new SocialOpenInviteDialogueNotification
                {
                    Network = SocialNetwork.Facebook,
                    InviteEntity = new(
                        Facade.I18nManager.GetFormatted("social_invite_title"), Facade.I18nManager.GetFormatted("social_invite_message")),
                });
                break;
        }
    }

    private void RequestFriends()
    {
        if (currentJob != Job.None || !IsConnected)
            return;

        SetJob(Job.RequestingFriends);
        Controller.ExecuteCommand(new RemoteFriendListRequestNotification { Limit = FriendsLimit, Offset = 0 });
    }
}
