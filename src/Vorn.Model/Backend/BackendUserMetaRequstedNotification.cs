/*
 * Brings the views the outcome of a user data request, failures included.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class BackendUserMetaRequstedNotification : CustomViewNotification<BackendUserMetaRequstedNotification>
{
    public BackendResponseState State;
    public BackendUserMetaObject? UserMeta;
}
