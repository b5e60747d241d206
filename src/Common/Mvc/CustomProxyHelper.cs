namespace Common.Mvc;

public static class CustomProxyHelper
{
    private static readonly TypeNames Names = new("Proxy/");

    /// <summary>The name under which a typed proxy of this class is registered.</summary>
    public static string GetProxyName(Type type) => Names.Of(type);
}
