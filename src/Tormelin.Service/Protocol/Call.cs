using System.Globalization;
using System.Text;
using Common.Network.Http;
using Common.Utility;

namespace Tormelin.Service;

/// <summary>A request whose key, version and check sum are right, out of its envelope.</summary>
internal sealed record Call(ServiceRequest Request, string? AccountOrNull, string Device, Fields[] Records)
{
    private const string ApiVersion = "2.1";
    private const string PutContentHeader = "X-Application-Content";

    /// <summary>Any id of the right form is an account: a client that has one never asks for another.</summary>
    public string Account => AccountOrNull ?? throw new RefusalException();

    public Fields Record => Records is [var only] ? only : throw new RefusalException();

    public static Call Open(ServiceRequest request, string publicKey)
    {
        if ((request.Headers[HttpCustomHeaders.HttpHeaderPublicKey] ?? "") != publicKey)
            throw new RefusalException(Forbidden);
        if (request.Headers[HttpCustomHeaders.HttpHeaderApiVersion] != ApiVersion)
            throw new RefusalException();

        var envelope = Fields.Parse(EnvelopeOf(request));
        string text = envelope.Text("cont", ServiceRequest.MaxBodyLength);
        if (envelope.Text("cs") != HashHelper.GetCrc32Hash(text).ToString(CultureInfo.InvariantCulture))
            throw new RefusalException();

        var content = Fields.Parse(text);
        string? account = content.TextOrNull("aid");
        return account is null || Secrets.IsKey(account)
            ? new Call(request, account, content.TextOrNull("uid") ?? "", content.List("data"))
            : throw new RefusalException();
    }

    /// <summary>The body of an upload, if it has the digest that the record names.</summary>
    public byte[] CheckedBody(string digestName) =>
        Request.Body.Length > 0 && HashHelper.VerifyHash(Record.Text(digestName), HashHelper.GetMd5Hash(Request.Body))
            ? Request.Body
            : throw new RefusalException();

    public static byte[] FromBase64(string text)
    {
        byte[] bytes = new byte[text.Length];
        return Convert.TryFromBase64String(text, bytes, out int length) ? bytes[..length] : throw new RefusalException();
    }

    private static string EnvelopeOf(ServiceRequest request) => request.Method == "PUT"
        ? Encoding.UTF8.GetString(FromBase64(request.Headers[PutContentHeader] ?? ""))
        : Encoding.Latin1.GetString(request.Body);
}
