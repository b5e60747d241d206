namespace Common.Utility;

public static class ExceptionHelper
{
    /// <summary>Whether the failure, or one that led to it, is of the type.</summary>
    public static bool Contains<T>(Exception? exception) where T : Exception
    {
        for (; exception is not null; exception = exception.InnerException)
        {
            if (exception is T)
                return true;
        }

        return false;
    }
}
