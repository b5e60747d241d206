/*
 * Carries no playfield; PlayfieldProxy has already set ActivePlayfield when it sends this.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class PlayfieldActiveChangedNotification : CustomViewNotification<PlayfieldActiveChangedNotification>;
