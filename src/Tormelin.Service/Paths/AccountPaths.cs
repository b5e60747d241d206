using System.Text;

namespace Tormelin.Service;

/// <summary>Accounts, their codes of six letters, and the logins that lead to them.</summary>
internal sealed class AccountPaths(Database database, Attempts attempts, CloudUsers users, TimeProvider clock)
{
    private const string CodeNetwork = "larkspill";

    private readonly Tickets<string> accountsByToken = new(clock);

    /// <summary>Nothing is stored until the account is used, so no trouble with the file can hold up a first start.</summary>
    public static ServiceAnswer Create(Call _) => ServiceAnswer.Json(new JsonObject { ["aid"] = Secrets.NewKey() });

    /// <summary>An account keeps its code: players write it down.</summary>
    public ServiceAnswer GiveCode(Call call)
    {
        string? code;
        while ((code = database.Text("SELECT code FROM account_codes WHERE account = $1", call.Account)) is null)
            database.Execute("INSERT OR IGNORE INTO account_codes VALUES ($1, $2)", call.Account, Secrets.NewCode());
        return ServiceAnswer.Json(new JsonObject { ["code"] = code });
    }

    public ServiceAnswer Login(ServiceRequest request)
    {
        string code = Fields.Parse(Encoding.Latin1.GetString(request.Body)).Text("code").ToUpperInvariant();
        return attempts.Try(request.Address, () => database.Text("SELECT account FROM account_codes WHERE code = $1", code)) is { } account
            ? ServiceAnswer.Json(new JsonObject { ["tok"] = accountsByToken.Issue(account) })
            : new(NotFound);
    }

    public ServiceAnswer Connect(Call call)
    {
        string own = call.Account, network = call.Record.Text("nw"), action = call.Record.Text("act");
        string token = call.Record.TextOrNull("tok", longest: 4096) ?? "";
        if (action is not ("connect" or "disconnect"))
            return new(BadRequest);
        if (action == "disconnect")
        {
            database.Execute("DELETE FROM logins WHERE network = $1 AND account = $2", network, own);
            return Answer(own);
        }

        if (network == CodeNetwork)
            return Answer(accountsByToken.Redeem(token));
        if (network is not ("facebook" or "google+") || token.Length == 0)
            return Answer(null);

        // Nobody vouches for such a token, so it never opens the account that it is bound to.
        byte[] hash = Secrets.Hash(token);
        if (database.Text("SELECT account FROM logins WHERE network = $1 AND token = $2", network, hash) is { } bound && bound != own)
            return Answer(own, Conflict);
        database.Execute(
            "DELETE FROM logins WHERE network = $1 AND account = $3 AND device = $4; INSERT OR REPLACE INTO logins VALUES ($1, $2, $3, $4)",
            network, hash, own, call.Device);
        return Answer(own);

        ServiceAnswer Answer(string? account, System.Net.HttpStatusCode status = OK)
        {
            var json = new JsonObject { ["res"] = account is not null, ["nw"] = network, ["act"] = action };
            if (account is not null)
                (json["aid"], json["cid"]) = (account, Secrets.ContactId(account));
            return ServiceAnswer.Json(json, status);
        }
    }

    /// <summary>The logins of a device follow it to its new account, or they would be in conflict for ever.</summary>
    public ServiceAnswer Switch(Call call)
    {
        foreach (string previous in call.Records.Select(record => record.Text("paid")))
        {
            database.Execute("UPDATE logins SET account = $1 WHERE account = $2 AND device = $3", call.Account, previous, call.Device);
            users.Follow(call, previous);
        }

        return new(OK);
    }
}
