using Common.Utility;

namespace Tormelin.Service;

/// <summary>The cloud copy. It belongs to a user, not to an account; each transfer is asked for first and gets a token.</summary>
internal sealed class CloudPaths(CloudUsers users, Uploads uploads, TimeProvider clock)
{
    private readonly Tickets<Transfer> transfers = new(clock);

    public ServiceAnswer RequestUpload(Call call) => ServiceAnswer.Json(
        new JsonObject { ["t"] = transfers.Issue(new(call.Account, Owner(users.Authorise(call)), call.Record.Text("fh"))) });

    public ServiceAnswer Upload(Call call)
    {
        var transfer = Redeem(call);
        if (!HashHelper.VerifyHash(transfer.UploadDigest, call.Record.Text("fh")))
            return new(Forbidden);

        uploads.Store(transfer.Owner, call.CheckedBody("fh"));
        return new(OK);
    }

    /// <summary>No token if there is no copy or the client has it already; "fh" tells the two apart.</summary>
    public ServiceAnswer RequestDownload(Call call)
    {
        string owner = Owner(users.Authorise(call));
        string digest = uploads.Find(owner)?.Digest ?? "";
        bool isNeeded = digest.Length > 0 && !HashHelper.VerifyHash(digest, call.Record.TextOrNull("fh"));
        string token = isNeeded ? transfers.Issue(new(call.Account, owner, null)) : "";
        return ServiceAnswer.Json(new JsonObject { ["t"] = token, ["fh"] = digest });
    }

    public ServiceAnswer Download(Call call) =>
        Redeem(call) is { UploadDigest: null } transfer ? uploads.Send(transfer.Owner) : new(Forbidden);

    public ServiceAnswer Reset(Call call)
    {
        if (users.TakeLastUser(call) is { } user)
        {
            uploads.Delete(Owner(user));
            // An upload that is on its way would bring the castle back.
            transfers.Revoke(transfer => transfer.Owner == Owner(user));
        }

        return new(OK);
    }

    private static string Owner(string user) => "cloud " + user;

    private Transfer Redeem(Call call) =>
        transfers.Redeem(call.Record.Text("t")) is { } transfer && transfer.Account == call.Account
            ? transfer
            : throw new RefusalException(Forbidden);

    /// <param name="UploadDigest">None for a download.</param>
    private sealed record Transfer(string Account, string Owner, string? UploadDigest);
}
