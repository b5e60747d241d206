using System.Security.Cryptography;

namespace Tormelin.Service;

/// <summary>Those who own a cloud copy: they sign in by name and pass phrase, on any computer and under any account.</summary>
internal sealed class CloudUsers(Database database, Attempts attempts)
{
    private const int ShortestPhrase = 8;
    private const int LongestName = 64;
    private const int Rounds = 600_000;
    private const int SignInsOfOneUser = 20;

    public ServiceAnswer SignIn(Call call)
    {
        if (call.Record.TextOrNull("ac") is { } known)
            return database.Run(() => Answer(Authorise(call), known, isNew: false));

        string place = PlaceOf(call.Account, call.Device), name = call.Record.Text("name", LongestName).Trim().ToUpperInvariant();
        string phrase = call.Record.Text("pass");
        if (name.Length == 0 || phrase.Length < ShortestPhrase)
            return new(BadRequest);

        // A new name counts like a wrong phrase: it costs the service as much.
        var user = attempts.Try(call.Request.Address, () => Find(name) is { } found && found.Accepts(phrase) ? found : null);
        bool isNew = user is null;
        user ??= Create(name, phrase);
        if (user is null)
            return new(Forbidden);

        string token = Secrets.NewKey();
        database.Run(() => database.Execute(
            """
            INSERT INTO sign_ins (token, user) VALUES ($1, $2);
            DELETE FROM sign_ins WHERE id IN (SELECT id FROM sign_ins WHERE user = $2 ORDER BY id DESC LIMIT -1 OFFSET $3)
            """,
            Secrets.Hash(token), user.Id, SignInsOfOneUser) + Remember(place, user.Id));
        return Answer(user.Id, token, isNew);
    }

    /// <summary>The last user is remembered all the same: a reset that was sent just before may arrive later.</summary>
    public ServiceAnswer SignOut(Call call)
    {
        database.Execute("DELETE FROM sign_ins WHERE token = $1", Secrets.Hash(call.Record.Text("ac")));
        return new(OK);
    }

    /// <summary>The user behind the record's "ac", who becomes the last one of this account on this device.</summary>
    public string Authorise(Call call)
    {
        string user = database.Text("SELECT user FROM sign_ins WHERE token = $1", Secrets.Hash(call.Record.Text("ac")))
            ?? throw new RefusalException(Forbidden);
        Remember(PlaceOf(call.Account, call.Device), user);
        return user;
    }

    public string? TakeLastUser(Call call) =>
        database.Text("DELETE FROM last_users WHERE account = $1 RETURNING user", PlaceOf(call.Account, call.Device));

    /// <summary>A game that loads a cloud copy takes over its account, and stays signed in.</summary>
    public void Follow(Call call, string previousAccount) => database.Execute(
        "UPDATE OR REPLACE last_users SET account = $1 WHERE account = $2",
        PlaceOf(call.Account, call.Device), PlaceOf(previousAccount, call.Device));

    /// <summary>After a code login two computers share an account, and each may have its own user.</summary>
    private static string PlaceOf(string account, string device) => $"{account} {device}";

    private static ServiceAnswer Answer(string user, string token, bool isNew) =>
        ServiceAnswer.Json(new JsonObject { ["id"] = user, ["ac"] = token, ["new"] = isNew });

    private static byte[] SlowHash(string phrase, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(phrase, salt, rounds, HashAlgorithmName.SHA256, 32);

    private int Remember(string place, string user) => database.Execute("REPLACE INTO last_users VALUES ($1, $2)", place, user);

    private User? Find(string name) => database.Run(() => database.Query(
        row => new User(row.GetString(0), row.GetFieldValue<byte[]>(1), row.GetInt32(2), row.GetFieldValue<byte[]>(3)),
        "SELECT id, salt, rounds, hash FROM users WHERE name = $1", name).FirstOrDefault());

    /// <returns>None if the name is taken.</returns>
    private User? Create(string name, string phrase)
    {
        if (Find(name) is not null)
            return null;

        byte[] salt = RandomNumberGenerator.GetBytes(16);
        var user = new User(Secrets.NewKey(), salt, Rounds, SlowHash(phrase, salt, Rounds));
        const string Insert = "INSERT OR IGNORE INTO users VALUES ($1, $2, $3, $4, $5)";
        return database.Run(() => database.Execute(Insert, user.Id, name, salt, Rounds, user.Hash)) > 0 ? user : null;
    }

    private sealed record User(string Id, byte[] Salt, int Rounds, byte[] Hash)
    {
        public bool Accepts(string phrase) => CryptographicOperations.FixedTimeEquals(Hash, SlowHash(phrase, Salt, Rounds));
    }
}
