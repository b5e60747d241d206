using System.Reflection;

namespace Common.Utility;

public static class AssemblyHelper
{
    public static Assembly[] GetLoadedAssemblies() => AppDomain.CurrentDomain.GetAssemblies();

    /// <summary>Takes version, culture and key out of a type's name, up to the next bracket.</summary>
    public static string RemoveAssemblyInfo(string typeName)
    {
        int start = typeName.IndexOf(", Version=", StringComparison.Ordinal);
        if (start < 0)
            return typeName;

        int end = typeName.IndexOf(']', start);
        return end < 0 ? typeName[..start] : typeName.Remove(start, end - start);
    }
}
