using Common.Mvc;

namespace Vorn.Model;

public sealed class SocialPublishedNotification : CustomViewNotification<SocialPublishedNotification>
{
    public SocialResult Result;

    /// <summary>Whatever the publisher passed, to recognise the answer.</summary>
    public object? Parent;
}
