using Common.Network.Http;
using Common.Utility;

namespace Tormelin.Service;

/// <summary>The files that players send: of each owner the last one, and the one before in case that gets damaged.</summary>
/// <param name="mostOfAll">How many are kept of all owners together.</param>
/// <param name="mostBytes">An upload that would take them beyond this is refused; no castle makes room for another player's.</param>
internal sealed class Uploads(Database database, int? mostOfAll, long mostBytes)
{
    public void Store(string owner, byte[] content, string info = "")
    {
        database.Execute(
            """
            INSERT INTO uploads (owner, digest, info, content) VALUES ($1, $2, $3, $4);
            DELETE FROM uploads WHERE id IN (SELECT id FROM uploads WHERE owner = $1 ORDER BY id DESC LIMIT -1 OFFSET 2)
            """,
            owner, HashHelper.GetMd5Hash(content), info, content);
        if (mostOfAll is not null)
            database.Execute("DELETE FROM uploads WHERE id IN (SELECT id FROM uploads ORDER BY id DESC LIMIT -1 OFFSET $1)", mostOfAll);
        if (database.Query(row => row.GetInt64(0), "SELECT sum(length(content)) FROM uploads")[0] > mostBytes)
            throw new RefusalException(RequestEntityTooLarge);
    }

    /// <summary>The newest that is as it was sent. If all are damaged this fails: "none" would let the client begin anew.</summary>
    public Upload? Find(string owner)
    {
        var kept = database.Query(
            row => new Upload(row.GetString(0), row.GetString(1), row.GetFieldValue<byte[]>(2)),
            "SELECT digest, info, content FROM uploads WHERE owner = $1 ORDER BY id DESC", owner);
        return kept.Count == 0
            ? null
            : kept.Find(upload => upload.Digest == HashHelper.GetMd5Hash(upload.Content))
                ?? throw new InvalidDataException("A stored upload is damaged.");
    }

    public ServiceAnswer Send(string owner)
    {
        if (Find(owner) is not { } upload)
            return new(NotFound);

        var answer = new ServiceAnswer(OK, upload.Content, MediaType.APPLICATION_OCTET_STREAM.ToString());
        if (upload.Info.Length > 0)
            answer.Headers["X-Meta-Info"] = upload.Info;
        return answer;
    }

    public void Delete(string owner) => database.Execute("DELETE FROM uploads WHERE owner = $1", owner);

    internal sealed record Upload(string Digest, string Info, byte[] Content);
}
