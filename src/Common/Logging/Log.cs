/*
 * Turns calls by level into entries for one shared Logger. A public method looks at its switch and
 * then either calls the Logger straight away or goes through Write, which replaces a null message
 * and, for calls with a context name, pushes that name first. The switches are shared by all
 * threads and change only through Active, which RegisterAppenders turns on. Pipe, Dump and direct
 * use of Logger pass the switches by.
 */
namespace Common.Logging;

/// <summary>
/// The game's log. Nothing here ever fails. A call whose kind is switched off costs one look at the switch.
/// </summary>
/// <remarks>Nothing is kept for later: entries made before the first appender are lost.</remarks>
public static partial class Log
{
    /// <summary>
    /// Volatile lets other threads see a change without a lock. The switches are still set one
    /// after another, so a thread may briefly find some on and others off.
    /// </summary>
    private static volatile bool isVerboseEnabled;
    private static volatile bool isDebugEnabled;
    private static volatile bool isTraceEnabled;
    private static volatile bool isWarnEnabled;
    private static volatile bool isErrorEnabled;
    private static volatile bool isFatalEnabled;

    public static Logger Logger { get; } = new();

    /// <summary>Switching off leaves fatal entries on.</summary>
    public static bool Active
    {
        // Fatal is left out on purpose of the answer: after Active = false this gives false,
        // though fatal entries are still written.
        get => isVerboseEnabled || isDebugEnabled || isTraceEnabled || isWarnEnabled || isErrorEnabled;
        set
        {
            // Fatal uses |= so that false cannot clear it; once on, it stays on.
            isVerboseEnabled = isDebugEnabled = isTraceEnabled = isWarnEnabled = isErrorEnabled = value;
            isFatalEnabled |= value;
        }
    }

    /// <summary>Adds the appenders behind those already there, and switches everything on.</summary>
    public static void RegisterAppenders(params IAppender[] appenders)
    {
        // The appenders go in before the switches go on, so the first entry let through already
        // finds them.
        foreach (var appender in appenders)
            Logger.RegisterAppender(appender);
        Active = true;
    }

    public static void Verbose(object? message, params ReadOnlySpan<object?> args)
    {
        if (isVerboseEnabled)
            Write(Level.Verbose, message, args);
    }

    public static void Debug(object? message, params ReadOnlySpan<object?> args)
    {
        if (isDebugEnabled)
            Write(Level.Debug, message, args);
    }

    public static void Info(object? message, params ReadOnlySpan<object?> args)
    {
        // Info and Notice share the trace switch; they differ only in the level that the entry
        // carries.
        if (isTraceEnabled)
            Write(Level.Info, message, args);
    }

    public static void Notice(object? message, params ReadOnlySpan<object?> args)
    {
        if (isTraceEnabled)
            Write(Level.Notice, message, args);
    }

    public static void Warn(object? message, params ReadOnlySpan<object?> args)
    {
        if (isWarnEnabled)
            Write(Level.Warn, message, args);
    }

    public static void Warn(Exception failure)
    {
        if (isWarnEnabled)
            Logger.Log(Level.Warn, failure);
    }

    public static void Error(string contextName, string? message, params ReadOnlySpan<object?> args)
    {
        if (isErrorEnabled)
            Write(Level.Error, contextName, message, args);
    }

    public static void Error(string contextName, Exception failure)
    {
        // The failure travels as the message here, not as the entry's exception; with no arguments
        // its ToString becomes the text.
        if (isErrorEnabled)
            Write(Level.Error, contextName, failure);
    }

    public static void Error(Exception failure)
    {
        if (isErrorEnabled)
            Logger.Log(Level.Error, failure);
    }

    public static void Severe(string contextName, string? message, params ReadOnlySpan<object?> args)
    {
        // Severe has no switch of its own and follows that of Error.
        if (isErrorEnabled)
            Write(Level.Severe, contextName, message, args);
    }

    /// <summary>The shell ends the game on this.</summary>
    public static void Fatal(string contextName, string? message, params ReadOnlySpan<object?> args)
    {
        if (isFatalEnabled)
            Write(Level.Fatal, contextName, message, args);
    }

    /// <inheritdoc cref="Fatal(string, string?, ReadOnlySpan{object?})"/>
    public static void Fatal(string contextName, Exception failure)
    {
        if (isFatalEnabled)
            Write(Level.Fatal, contextName, failure);
    }

    /// <inheritdoc cref="Fatal(string, string?, ReadOnlySpan{object?})"/>
    public static void Fatal(Exception failure)
    {
        if (isFatalEnabled)
            Logger.Log(Level.Fatal, failure);
    }

    /// <summary>Logs at any level, whatever is switched off.</summary>
    public static void Pipe(Level level, object? message, params ReadOnlySpan<object?> args) =>
        Write(level, message, args);

    private static void Write(Level level, object? message, ReadOnlySpan<object?> args)
    {
        // A null message becomes the fixed null text and its arguments are dropped.
        if (message is null)
            Logger.Log(level, LogEntry.NullString);
        else
            Logger.LogFormat(level, message, args);
    }

    private static void Write(Level level, string contextName, object? message, params ReadOnlySpan<object?> args)
    {
        // The entry copies out the context names while it is dispatched, so the push must still be
        // in force during the inner Write. Disposing afterwards ends this name's scope, even when
        // the write throws.
        using (Logger.Contexts.Push(contextName))
            Write(level, message, args);
    }
}
