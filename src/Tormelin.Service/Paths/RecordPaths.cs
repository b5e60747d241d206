namespace Tormelin.Service;

/// <summary>What games report. Only the newest records of each path are kept, under the account's public name.</summary>
internal sealed class RecordPaths(Database database, ServiceSettings settings, int mostOfEachPath)
{
    public static readonly string[] Paths = ["/events/create", "/devices/update", "/meters/update", "/polls/answer", "/defects/create"];

    private const int LongestRecord = 4096;
    private const int MostOfOneRequest = 200;

    public ServiceAnswer OpenSession(Call call)
    {
        string contact = Secrets.ContactId(call.Account);
        Keep(call);
        return ServiceAnswer.Json(new JsonObject
        {
            ["s"] = 0,
            ["b"] = 0,
            ["cvc"] = settings.AnnouncedVersion,
            ["suri"] = "",
            ["furi"] = "",
            ["cid"] = contact,
            ["cc"] = "",
        });
    }

    public ServiceAnswer Keep(Call call)
    {
        string path = call.Request.Path;
        string? contact = call.AccountOrNull is { } account ? Secrets.ContactId(account) : null;
        long number = database.Query(row => row.GetInt64(0), "SELECT ifnull(max(number), 0) FROM records WHERE path = $1", path)[0];
        foreach (string text in call.Records.TakeLast(MostOfOneRequest).Select(record => record.ToString()))
        {
            database.Execute(
                "INSERT INTO records VALUES ($1, $2, $3, $4, $5)",
                path, ++number, settings.Clock.GetUtcNow().ToUnixTimeSeconds(), contact, text[..int.Min(text.Length, LongestRecord)]);
        }

        database.Execute("DELETE FROM records WHERE path = $1 AND number <= $2", path, number - mostOfEachPath);
        return new(OK);
    }
}
