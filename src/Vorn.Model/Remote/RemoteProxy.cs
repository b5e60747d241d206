using Common.Logging;
using Common.Mvc;
using Common.Network.Rest;

namespace Vorn.Model;

/// <summary>The model's side of the back end: queues records, transfers files, and tells the views of answers.</summary>
public sealed class RemoteProxy : CustomProxy<RemoteProxy>
{
    /// <summary>The contexts of the client's log entries begin with it.</summary>
    public const string LogContext = "Remote:";

    private readonly RemoteClient remoteClient;
    private readonly RemoteQueueRunner remoteQueueRunner;
    private int undelivered;

    public RemoteProxy(RemoteClient remoteClient)
    {
        this.remoteClient = remoteClient;
        remoteQueueRunner = new(this, remoteClient);
    }

    public string? ContactId { get; set; }

    /// <inheritdoc cref="RemoteMetaData.AccountId"/>
    public string? AccountId => remoteClient.MetaData.AccountId;

    /// <summary>The account was made in this run, so that the back end can't have a save of it.</summary>
    public bool IsNewAccount { get; set; }

    /// <inheritdoc cref="RemoteClient.IsBusy"/>
    public bool IsBusy => remoteClient.IsBusy;

    public override void OnRegister() => remoteQueueRunner.Start();

    public override void OnRemove() => remoteQueueRunner.Abort();

    /// <summary>Returns at once, on any thread.</summary>
    public void Enqueue(IRequestData record) => remoteQueueRunner.Enqueue(record);

    /// <param name="callback">Called on a pool thread.</param>
    public RestRequestCanceler RequestAsync(IRequestData record, Action<RestAsyncCompletedEventArgs> callback) =>
        remoteClient.PostAsync(record.Uri, [record], callback);

    /// <summary>For a request whose answer nobody reads, and after which the game ends; see <see cref="AwaitDeliveries"/>.</summary>
    public void Deliver(IRequestData record)
    {
        Interlocked.Increment(ref undelivered);
        RequestAsync(record, _ => Interlocked.Decrement(ref undelivered));
    }

    /// <summary>
    /// The end of the process would cut them off, and leave a castle at the back end that the player has erased. The queued records
    /// get the same time.
    /// </summary>
    public void AwaitDeliveries(TimeSpan limit)
    {
        remoteQueueRunner.Hurry();
        SpinWait.SpinUntil(() => Volatile.Read(ref undelivered) == 0 && remoteQueueRunner.IsIdle, limit);
    }

    /// <summary>Sends a record in the name of an account that the game has left, and waits.</summary>
    /// <returns>Whether the back end has dealt with it; a refusal counts, as it would only be repeated.</returns>
    public bool DeliverFor(string accountId, IRequestData record) => Try(nameof(DeliverFor), false, () =>
    {
        using var response = remoteClient.Post(record.Uri, record, accountId);
        return response.IsComplete && (int)response.StatusCode < 500;
    });

    public RemoteResult BinaryUpload(IRequestData record, byte[] body) => Try(nameof(BinaryUpload), RemoteResult.Error, () =>
    {
        using var response = remoteClient.Put(record.Uri, record, body);
        return ResultOf(response);
    });

    /// <returns>Null if it could not be started; the callback is not called then.</returns>
    public RestRequestCanceler? BinaryUploadAsync(IRequestData record, byte[] body, Action<RemoteResult> callback) =>
        Try(nameof(BinaryUploadAsync), null, () =>
            remoteClient.PutAsync(record.Uri, record, body, completion => callback(ResultOf(completion.ResponseMessage))));

    /// <returns>The file and what was said about it are there only with <see cref="RemoteResult.OK"/>.</returns>
    public (RemoteResult Result, byte[]? Body, string? MetaInfo) BinaryDownload(IRequestData record) =>
        Try<(RemoteResult, byte[]?, string?)>(nameof(BinaryDownload), (RemoteResult.Error, null, null), () =>
        {
            using var response = remoteClient.PostForFile(record.Uri, record);
            return response.HasError
                ? ((int)response.StatusCode == 404 ? RemoteResult.NotFound : ResultOf(response), null, null)
                : (RemoteResult.OK, response.GetBody<byte[]>() ?? [], response.Headers["X-Meta-Info"]);
        });

    public void RemoteSessionRequested(RemoteResult result, SessionAsset? session) =>
        SendNotification(new RemoteSessionRequestedNotification { Result = result, Session = session });

    public void RemoteSupportRequested(RemoteResult result, string code) =>
        SendNotification(new RemoteSupportRequestedNotification { Result = result, Code = code });

    public void RemoteFriendListRequested(RemoteResult result, IReadOnlyList<FriendAsset>? friends) =>
        SendNotification(new RemoteFriendListRequestedNotification { Result = result, Friends = friends });

    public void RemoteAccountConnected(RemoteResult result, AccountConnectAsset? asset) =>
        SendNotification(new RemoteAccountConnectedNotification { Result = result, AccountConnect = asset });

    internal void RemoteDataFired(RemoteResult result, string body) =>
        SendNotification(new RemoteDataFiredNotification { Result = result, RawBody = body });

    // Nobody follows a redirection, so what was sent has not arrived.
    private static RemoteResult ResultOf(RestResponseMessage response) =>
        !response.IsComplete ? RemoteResult.NoConnection
        : response.HasError || (int)response.StatusCode >= 300 ? RemoteResult.Error
        : RemoteResult.OK;

    private static T Try<T>(string name, T failed, Func<T> transfer)
    {
#pragma warning disable CA1031 // the result tells the caller
        try
        {
            return transfer();
        }
        catch (Exception failure)
        {
            Log.Error(LogContext + name, failure);
            return failed;
        }
#pragma warning restore CA1031
    }
}
