namespace Common.Mvc;

public static class CustomNotificationHelper
{
    private static readonly TypeNames Names = new("Notification/");

    /// <summary>The name under which notifications of this class travel.</summary>
    public static string GetNotificationName(Type type) => Names.Of(type);
}
