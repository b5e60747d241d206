using Common.Mvc;

namespace Vorn.Model;

/// <summary>The views are up and have shown the world for the first time.</summary>
public sealed class ViewStartedNotification : CustomViewNotification<ViewStartedNotification>;
