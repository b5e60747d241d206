using System.Globalization;
using System.Text;
using Common.Network.Http;
using Common.Network.Rest;
using Common.Utility;

namespace Vorn.Model;

/// <summary>Puts records into an envelope and sends it. A failure on the way comes back in the message; answers have no envelope.</summary>
/// <param name="blockingClient">For requests that the main thread may wait for; it gives up sooner.</param>
public sealed class RemoteClient(
    RestClient restClient, RestClient blockingClient, RemoteMetaData metaData, JsonHandler jsonHandler, TimeProvider clock)
{
    public const string PutContentHeaderName = "X-Application-Content";

    private long requestCounter;
    private int runningRequests;
    private volatile string? latestRequestBody;
    private volatile RestResponseMessage? latestResponse;

    public RemoteMetaData MetaData => metaData;

    public string? LatestRequestBody => latestRequestBody;

    public RestResponseMessage? LatestResponse => latestResponse;

    /// <summary>The callback of some asynchronous request has not returned yet.</summary>
    public bool IsBusy => Volatile.Read(ref runningRequests) > 0;

    /// <param name="accountId">Null for the present one.</param>
    public string BuildMessageBody(IRequestData[]? records, string? accountId = null)
    {
        string content = jsonHandler.ToJson(new RequestDataContainer
        {
            Index = unchecked((int)Interlocked.Increment(ref requestCounter)),
            TimeStamp = DateTimeHelper.GetUnixTimeStamp(clock.GetUtcNow().UtcTicks),
            AccountId = accountId ?? metaData.AccountId,
            UniqueDeviceId = metaData.UniqueDeviceId,
            SessionId = metaData.SessionId,
            Data = records,
        });
        return latestRequestBody = jsonHandler.ToJson(new RequestAsset
        {
            CheckSum = HashHelper.GetCrc32Hash(content).ToString(CultureInfo.InvariantCulture),
            VersionCode = metaData.VersionCode,
            VersionName = metaData.VersionName,
            DataContainer = content,
        });
    }

    public RestResponseMessage Post(string url, IRequestData record, string? accountId = null) =>
        latestResponse = blockingClient.Post<string>(url, BuildMessageBody([record], accountId));

    public RestResponseMessage Post(string url, IRequestData[] records) =>
        latestResponse = restClient.Post<string>(url, BuildMessageBody(records));

    /// <summary>The answer is bytes.</summary>
    public RestResponseMessage PostForFile(string url, IRequestData record) =>
        latestResponse = blockingClient.Post(url, BuildMessageBody([record]));

    /// <summary>The bytes are the body, so the envelope travels in a header.</summary>
    public RestResponseMessage Put(string url, IRequestData record, byte[] body) =>
        latestResponse = restClient.Put(url, CreateEntity(record, body));

    /// <param name="records">Null for a request without any.</param>
    /// <param name="callback">Called on a pool thread, as are those of the other asynchronous requests.</param>
    public RestRequestCanceler PostAsync(string url, IRequestData[]? records, Action<RestAsyncCompletedEventArgs> callback) =>
        Track(callback, completed => restClient.PostAsync<string>(url, BuildMessageBody(records), completed));

    public RestRequestCanceler PostAsyncForFile(string url, IRequestData record, Action<RestAsyncCompletedEventArgs> callback) =>
        Track(callback, completed => restClient.PostAsync(url, BuildMessageBody([record]), completed));

    public RestRequestCanceler PutAsync(string url, IRequestData record, byte[] body, Action<RestAsyncCompletedEventArgs> callback) =>
        Track(callback, completed => restClient.PutAsync(url, CreateEntity(record, body), completed));

    private HttpEntity CreateEntity(IRequestData record, byte[] body)
    {
        var entity = new HttpEntity(body);
        entity.Headers[PutContentHeaderName] = Convert.ToBase64String(Encoding.UTF8.GetBytes(BuildMessageBody([record])));
        return entity;
    }

    private RestRequestCanceler Track(
        Action<RestAsyncCompletedEventArgs> callback, Func<Action<RestAsyncCompletedEventArgs>, RestRequestCanceler> start)
    {
        Interlocked.Increment(ref runningRequests);
        try
        {
            return start(completion =>
            {
                try
                {
                    latestResponse = completion.ResponseMessage;
                    callback(completion);
                }
                finally
                {
                    completion.ResponseMessage.Dispose();
                    Interlocked.Decrement(ref runningRequests);
                }
            });
        }
        catch
        {
            Interlocked.Decrement(ref runningRequests);
            throw;
        }
    }
}
