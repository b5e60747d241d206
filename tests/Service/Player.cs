using System.Globalization;
using System.Text;
using Common.Utility;

namespace Tormelin.Service;

/// <summary>One installation of the game, as far as the service can see it.</summary>
internal sealed class Player(IClientHttpRequestFactory factory, Uri address)
{
    public const string Key = "key of the tests";

    private readonly RestClient client = new(factory, address);

    public string? Account { get; set; } = Secrets.NewKey();

    public string Device { get; } = Guid.NewGuid().ToString();

    public HttpHeaders Headers { get; } = new() { ["X-Application-Publickey"] = Key, ["X-Application-Apiversion"] = "2.1" };

    public static string Md5(byte[] bytes) => HashHelper.GetMd5Hash(bytes);

    public static string Wrap(string content) => new JsonObject
    {
        ["cs"] = HashHelper.GetCrc32Hash(content).ToString(CultureInfo.InvariantCulture),
        ["vc"] = 190,
        ["vn"] = "0.1",
        ["cont"] = content,
    }.ToJsonString();

    /// <param name="records">JSON objects with commas between them, and ' for ".</param>
    public string Envelope(string? records = "{}") => Wrap(
        $"{{'i':1,'t':0,'aid':{(Account is null ? "null" : $"'{Account}'")},'uid':'{Device}','sid':'run','data':{List(records)}}}"
            .Replace('\'', '"'));

    public Reply Post(string path, string? records = "{}") => Send(HttpMethod.POST, path, Envelope(records));

    public Reply Put(string path, string record, byte[] body)
    {
        Headers["X-Application-Content"] = Convert.ToBase64String(Encoding.UTF8.GetBytes(Envelope(record)));
        return Send(HttpMethod.PUT, path, body);
    }

    public Reply Send(HttpMethod method, string path, object? body = null)
    {
        using var answer = client.Exchange<string>(path, method, new HttpEntity(body, Headers));
        return new((int)answer.StatusCode, answer.GetBody<byte[]>() ?? [], answer.Headers);
    }

    public Reply Backup(byte[] castle) => Put("/binary/progress", $"{{'frg':'Full','md5':'{Md5(castle)}','val':1,'nfo':'e30='}}", castle);

    public Reply Restore() => Post("/binary/progress", "{'frg':'Full','md5':null,'val':0,'nfo':null}");

    public Reply Login(string code) => Send(HttpMethod.POST, "/larkspill/login", $"{{\"code\":\"{code}\",\"uid\":\"{Device}\"}}");

    public Reply Connect(string network, string token, string action = "connect") =>
        Post("/account/connect", $"{{'nw':'{network}','tok':'{token}','act':'{action}'}}");

    public Reply Redeem(string code) => Post("/supports/code", $"{{'code':'{code}'}}");

    public Reply SignIn(string name, string phrase = "a long pass phrase") =>
        Post("/google/signin", $"{{'name':'{name}','pass':'{phrase}'}}");

    public Reply Ask(string transfer, string signIn, byte[] file) =>
        Post($"/google/request{transfer}", $"{{'ac':'{signIn}','fh':'{Md5(file)}','fn':'slot_0.ppf'}}");

    public Reply CloudUpload(string token, byte[] file) => Put("/google/upload", $"{{'t':'{token}','fh':'{Md5(file)}'}}", file);

    public Reply CloudDownload(string token) => Post("/google/download/", $"{{'t':'{token}'}}");

    private static string List(string? records) => records is null ? "null" : $"[{records}]";

    /// <param name="Status">0 if no answer came.</param>
    internal sealed record Reply(int Status, byte[] Bytes, HttpHeaders Headers)
    {
        public string Text => Encoding.UTF8.GetString(Bytes);

        public JsonNode[] List => [.. JsonNode.Parse(Bytes)!.AsArray()!];

        /// <summary>Empty if the answer has no such member.</summary>
        public string this[string member] => JsonNode.Parse(Bytes)![member]?.ToString() ?? "";
    }
}
