using System.Runtime.Versioning;
using Common.Logging;
using Microsoft.Data.Sqlite;

namespace Tormelin.Service;

/// <summary>The service's one file. Everything happens in <see cref="Run"/>: one at a time, and whole or not at all.</summary>
/// <param name="isDispensable">Whether answering matters more than what is stored, as it does inside the game.</param>
internal sealed class Database(string file, bool isDispensable) : IDisposable
{
    private const int SqlError = 1, Corrupt = 11, Constraint = 19, NoDatabase = 26;

    private const string Schema = """
        CREATE TABLE IF NOT EXISTS account_codes (account TEXT PRIMARY KEY, code TEXT NOT NULL UNIQUE) STRICT;
        CREATE TABLE IF NOT EXISTS logins (
            network TEXT, token BLOB, account TEXT NOT NULL, device TEXT NOT NULL, PRIMARY KEY (network, token)) STRICT;
        CREATE TABLE IF NOT EXISTS used_codes (account TEXT, gift INTEGER, PRIMARY KEY (account, gift)) STRICT;
        CREATE TABLE IF NOT EXISTS uploads (
            id INTEGER PRIMARY KEY, owner TEXT NOT NULL, digest TEXT NOT NULL, info TEXT NOT NULL, content BLOB NOT NULL) STRICT;
        CREATE INDEX IF NOT EXISTS uploads_by_owner ON uploads (owner);
        CREATE TABLE IF NOT EXISTS records (
            path TEXT, number INTEGER, time INTEGER NOT NULL, contact TEXT, content TEXT NOT NULL, PRIMARY KEY (path, number)) STRICT;
        CREATE TABLE IF NOT EXISTS users (
            id TEXT PRIMARY KEY, name TEXT NOT NULL UNIQUE, salt BLOB NOT NULL, rounds INTEGER NOT NULL, hash BLOB NOT NULL) STRICT;
        CREATE TABLE IF NOT EXISTS sign_ins (id INTEGER PRIMARY KEY, token BLOB NOT NULL UNIQUE, user TEXT NOT NULL) STRICT;
        CREATE TABLE IF NOT EXISTS last_users (account TEXT PRIMARY KEY, user TEXT NOT NULL) STRICT;
        """;

    private readonly Lock gate = new();
    private bool isInMemory;
    private SqliteConnection? connection;

    public bool IsDisposed { get; private set; }

    public T Run<T>(Func<T> work)
    {
        lock (gate)
        {
            ObjectDisposedException.ThrowIf(IsDisposed, this);
            for (bool isFirstTry = true; ; isFirstTry = false)
            {
                try
                {
                    using var transaction = (connection ?? Open()).BeginTransaction(deferred: true);
                    var result = work();
                    transaction.Commit();
                    return result;
                }
                catch (Exception failure) when (failure is not RefusalException)
                {
                    Close();
                    bool isOfFile = failure is SqliteException or InvalidDataException or IOException or UnauthorizedAccessException;
                    if (!isDispensable || !isOfFile || isInMemory)
                        throw;
                    isInMemory = !(isFirstTry && IsDamage(failure) && TrySetAside());
                    using (Log.Logger.Contexts.Push(GameService.LogContext))
                        Log.Warn("The service goes on {0}: {1}", isInMemory ? "in memory" : "with a new file", failure.Message);
                }
            }
        }
    }

    /// <param name="values">They stand for $1, $2 and so on.</param>
    /// <returns>How many rows were changed.</returns>
    public int Execute(string sql, params ReadOnlySpan<object?> values)
    {
        using var command = Command(sql, values);
        return command.ExecuteNonQuery();
    }

    /// <inheritdoc cref="Execute" path="/param"/>
    public List<T> Query<T>(Func<SqliteDataReader, T> read, string sql, params ReadOnlySpan<object?> values)
    {
        using var command = Command(sql, values);
        using var reader = command.ExecuteReader();
        List<T> rows = [];
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    /// <summary>The first column of the first row, if there is one.</summary>
    public string? Text(string sql, params ReadOnlySpan<object?> values) => Query(row => row.GetString(0), sql, values).FirstOrDefault();

    public void Dispose()
    {
        lock (gate)
        {
            IsDisposed = true;
            Close();
        }
    }

    private static bool IsDamage(Exception failure) =>
        failure is InvalidDataException or SqliteException { SqliteErrorCode: SqlError or Corrupt or Constraint or NoDatabase };

    private SqliteConnection Open()
    {
        if (!isInMemory)
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        string source = isInMemory ? ":memory:" : file;
        // The game must not wait long for a file that another program holds.
        var options = new SqliteConnectionStringBuilder { DataSource = source, Pooling = false, DefaultTimeout = isDispensable ? 1 : 10 };
        connection = new SqliteConnection(options.ConnectionString);
        connection.Open();
        if (!isInMemory && !OperatingSystem.IsWindows())
            HideFromOthers();
        // A shared service answers only when the upload is on the disk. Inside the game a power cut may cost the last requests.
        Execute($"PRAGMA synchronous = {(isDispensable ? "NORMAL" : "FULL")}; PRAGMA journal_mode = WAL; PRAGMA journal_size_limit = 0");
        Execute($"BEGIN; {Schema} COMMIT");
        return connection;
    }

    /// <summary>
    /// Whoever knows an account's id can open the account. SQLite gives the same rights to further files that it makes.
    /// </summary>
    [UnsupportedOSPlatform("windows")]
    private void HideFromOthers()
    {
        try
        {
            foreach (string hidden in new[] { file, file + "-wal", file + "-shm" }.Where(File.Exists))
                File.SetUnixFileMode(hidden, File.GetUnixFileMode(hidden) & (UnixFileMode.UserRead | UnixFileMode.UserWrite));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Disks of other systems know no rights.
        }
    }

    private void Close()
    {
        connection?.Dispose();
        connection = null;
    }

    /// <summary>Only the last damaged file is kept, so that the folder does not grow.</summary>
    private bool TrySetAside()
    {
        try
        {
            File.Move(file, file + ".damaged", overwrite: true);
            File.Delete(file + "-wal");
            File.Delete(file + "-shm");
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private SqliteCommand Command(string sql, ReadOnlySpan<object?> values)
    {
        var command = connection!.CreateCommand();
        command.CommandText = sql;
        for (int i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${i + 1}", values[i] ?? DBNull.Value);
        return command;
    }
}
