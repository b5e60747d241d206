using System.Globalization;

namespace Tormelin;

/// <summary>One neighbour: {first_name}, {last_name}, {level} and a portrait, as soon as his network has answered.</summary>
public sealed class DialogueSocialUser : DialogueBase
{
    /// <summary>The face of a neighbour whose profile is missing.</summary>
    private const string UnknownPortrait = "folk";

    public UIAdvancedTexture? ProfileTexture;

    private bool isValid = true;
    private IController? controller;
    private FriendAsset? user;

    public void SetUser(FriendAsset friend, IController friendsController)
    {
        if (!isValid)
            return;

        (user, controller) = (friend, friendsController);
        I18nPlaceholders["first_name"] = I18nPlaceholders["last_name"] = I18nPlaceholders["level"] = " ";
    }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        LoadContent();
    }

    public override void Unload()
    {
        base.Unload();
        isValid = false;
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandlePreloadComplete();
        if (!isValid || user is null)
            return;

        Object.GetAllBelow<UiScrollView>(inactive: true).ForEach(view => view.ResetPosition());
        if (user is not { Network: { } network, NetworkId: { } id })
        {
            HandleProfile(SocialResult.Failure, null);
            return;
        }

        controller!.ExecuteCommand(new SocialRequestProfileSingleNotification
        {
            Network = network,
            NetworkId = id,
            PictureDimension = new((int)ProfileTexture!.Width, (int)ProfileTexture.Height),
            Callback = HandleProfile,
        });
    }

    private void HandleProfile(SocialResult result, ISocialProfile? profile)
    {
        if (!isValid)
            return;

        var picture = (profile as ScenicSocialProfile)?.Picture as Texture;
        if (picture is { Sprite: null })
            ProfileTexture!.Show(picture);
        else if ((picture?.Sprite ?? UiSkin.Find(UnknownPortrait)) is { } sprite)
            ProfileTexture!.Show(sprite);

        I18nPlaceholders["first_name"] = profile?.FirstName ?? user!.NetworkId ?? "";
        I18nPlaceholders["last_name"] = profile?.LastName ?? "";
        I18nPlaceholders["level"] = user!.Level.ToString(CultureInfo.InvariantCulture);
        Object.GetAllBelow<WidgetLabel>(inactive: true).ForEach(label => label.UpdateLabelContent());
        HandleLoadComplete();
    }
}
