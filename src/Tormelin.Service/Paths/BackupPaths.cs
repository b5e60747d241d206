namespace Tormelin.Service;

/// <summary>The backup of an account, and the saves that a game sends when something has gone wrong.</summary>
internal sealed class BackupPaths(Uploads uploads)
{
    public ServiceAnswer Download(Call call) => uploads.Send(Owner(call));

    public ServiceAnswer Upload(Call call)
    {
        // The info goes back in a header; a part of a save would replace the whole one.
        string info = call.Record.TextOrNull("nfo", longest: 1024) ?? "";
        if (info.AsSpan().ContainsAnyExceptInRange('!', '~') || call.Record.Text("frg") != "Full")
            return new(BadRequest);

        uploads.Store(Owner(call), call.CheckedBody("md5"), info);
        return new(OK);
    }

    public ServiceAnswer Reset(Call call)
    {
        uploads.Delete(Owner(call));
        return new(OK);
    }

    public ServiceAnswer KeepForSupport(Call call)
    {
        string owner = "support " + (call.AccountOrNull is { } account ? Secrets.ContactId(account) : "");
        foreach (var record in call.Records.TakeLast(2))
            uploads.Store(owner, Call.FromBase64(record.Text("f", ServiceRequest.MaxBodyLength)));
        return new(OK);
    }

    private static string Owner(Call call) => "backup " + call.Account;
}
