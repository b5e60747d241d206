namespace Common.Mvc;

public static class CustomMediatorHelper
{
    private static readonly TypeNames Names = new("Mediator/");

    /// <summary>The name of a typed mediator of this class that was given none.</summary>
    public static string GetMediatorName(Type type) => Names.Of(type);
}
