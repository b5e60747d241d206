/*
 * Keeps the user id and chooses by it how user data is requested from the backend. Both kinds of
 * request end in OnUserMeta, which sends the views one notification with state and data, whether
 * the request succeeded or not.
 */
using Common.Mvc;

namespace Vorn.Model;

/// <summary>The model's way to a <see cref="BackendVask"/>.</summary>
public sealed class BackendProxy(BackendVask backend) : CustomProxy<BackendProxy>
{
    private long? userId;

    public void SetUserId(long? id) => userId = id;

    /// <summary>Without a user id this asks the server to make a user.</summary>
    public void RequestUserData()
    {
        if (userId is null)
            backend.SetUserMeta(new BackendUserMetaObject(), OnUserMetaSet);
        else
            backend.GetUserMeta(new BackendUserMetaObject { UserId = userId }, OnUserMeta);
    }

#pragma warning disable CA1822 // the server has no counterpart for these
    public void StartSession() { }

    public void CloseSession() { }

    public void StoreProgress() { }

    public void GetGame() { }

    public void ConnectUser() { }

    public void SetProgress() { }

    public void GetUserField() { }

    public void SetUserField() { }
#pragma warning restore CA1822

    private void OnUserMetaSet(BackendResponseState state, BackendUserMetaObject user)
    {
        // The id is kept before the views are told, so a request they make in response already
        // asks for this user instead of making another. On any other state the old value stays.
        if (state == BackendResponseState.OK)
            userId = user.UserId;
        OnUserMeta(state, user);
    }

    private void OnUserMeta(BackendResponseState state, BackendUserMetaObject user) =>
        SendNotification(new BackendUserMetaRequstedNotification { State = state, UserMeta = user });
}
