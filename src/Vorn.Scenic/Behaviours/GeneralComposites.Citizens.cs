/*
 * Builds behaviour tree nodes that put a test on the type of an event or notification in front of
 * a child node.
 */
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <remarks>Here: citizens, their wishes and their streets.</remarks>
public static partial class GeneralComposites
{
    public static Node IsAddTaskEventDecorator(Node child) => Is<AddTaskEvent>(child);

    public static Node IsTaskExpiredEventDecorator(Node child) => Is<TaskExpiredEvent>(child);

    public static Node IsCreateTaskTimerExpiredEventDecorator(Node child) => Is<CreateTaskTimerExpiredEvent>(child);

    /// <summary>
    /// Looks for exactly StreetItem among the affected types; a derived type listed there does not
    /// count.
    /// </summary>
    public static Node IsStreetModifiedDecorator(Node child) =>
        Notifies<UserUpdateItemValueNotification>(changed => changed.AffectedItemTypes.Contains(typeof(StreetItem)), child);
}
