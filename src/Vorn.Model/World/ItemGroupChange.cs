/*
 * Tells a view what happened to an item; Archived only marks the view as changed, while the others
 * also queue the item.
 */
namespace Vorn.Model;

internal enum ItemGroupChange
{
    Added,
    Removed,
    Archived,
}
