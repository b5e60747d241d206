/*
 * Carries the list before the change; PlayfieldProxy already holds the new one.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class PlayfieldFocusListChangedNotification : CustomViewNotification<PlayfieldFocusListChangedNotification>
{
    public required IReadOnlyList<RootItem> PreviousFocusList;
}
