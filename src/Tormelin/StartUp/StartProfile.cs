using System.Runtime;

namespace Tormelin;

/// <summary>
/// Has the runtime note which code a start needs, and compile it ahead on another core the next time. A published game is compiled already.
/// </summary>
public static class StartProfile
{
    public static void Begin()
    {
        ProfileOptimization.SetProfileRoot(AppContext.BaseDirectory);
        ProfileOptimization.StartProfile("start.profile");
    }
}
