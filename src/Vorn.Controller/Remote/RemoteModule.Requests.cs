using System.Collections.Concurrent;
using Common.Logging;
using Common.Network.Rest;

namespace Vorn.Controller;

/// <remarks>Requests that no frame waits for. An answer is read on a pool thread and takes effect in the next frame.</remarks>
public sealed partial class RemoteModule
{
    /// <summary>The contexts under which failed answers are logged begin so.</summary>
    public const string LogContext = "Request";

    private const int MinCodeLength = 8;
    private const string Connect = "connect";

    /// <summary>In seconds: the player waits for his code.</summary>
    private const float CodePatience = 10;

    private static readonly string promosPath = new BookingPromosData().Uri;

    /// <summary>By path: there is at most one request of a kind.</summary>
    private readonly ConcurrentDictionary<string, RestRequestCanceler?> runningRequests = [];

    private readonly HashSet<string?> sessionNonces = [];
    private bool promosUpdateRegistered;
    private volatile bool isDisposed;

    private void RequestSession(SessionData session)
    {
        session.Language = metaData.Language;
        Request<SessionAsset>("RequestSessionCallback", session, (_, answer) =>
        {
            if (answer is not null)
                UpdateAccount(null, answer.ContactId, answer.GeoCountryCode);
            RemoteProxy.RemoteSessionRequested(ResultOf(answer is not null), answer);
        });
    }

    private void RequestSupport(string code)
    {
        ArgumentNullException.ThrowIfNull(code);
        code = code.ToUpperInvariant();
        bool isSent = code.Length >= MinCodeLength && Request<List<BookingAsset?>>(
            "RequestSupportCallback",
            new SupportCodeData { SupportCode = code },
            (_, bookings) => RemoteProxy.RemoteSupportRequested(ResultOf(Book(bookings, isPromotion: false)), code));
        if (!isSent)
            RemoteProxy.RemoteSupportRequested(RemoteResult.Error, code);
    }

    private void RequestPromos(float? interval)
    {
        if (interval is null)
        {
            ExecuteRequestPromos(0);
        }
        else if (!promosUpdateRegistered)
        {
            promosUpdateRegistered = true;
            updateHandler.Register(ExecuteRequestPromos, interval.Value, 0, 0);
        }
    }

    private void ExecuteRequestPromos(float elapsed) =>
        Request<List<BookingAsset?>>("RequestPromosCallback", promosPath, null, (_, bookings) =>
        {
            Book(bookings, isPromotion: true);
            if (bookings is not null)
                EndOtherDays(bookings);
        });

    /// <summary>
    /// No festive days last longer than the present list says, unless the clock was ahead when they began. Those that it doesn't
    /// name end now. What has less than a day left ends by itself: a happy hour is the game's own.
    /// </summary>
    private void EndOtherDays(List<BookingAsset?> present)
    {
        // Where it is still the day before, the list lacks days that have rightly begun, and they would not come again.
        if (!World.TransactionHistories.Any(record => record.TransactionBooked == TransactionHistoryItem.BookedAhead))
            return;

        long now = World.CurrentTick;
        var ends = new Dictionary<uint, long>();
        foreach (var days in present.OfType<BookingAsset>())
        {
            foreach (var entry in TransactionManager.Read(days.TransactionContent ?? "[]"))
                ends[entry.DefinitionId] = days.Expire;
        }

        foreach (var same in World.Campaigns.GetSnapshot().Where(item => item.Expired > now).GroupBy(item => item.DefinitionId))
        {
            long end = ends.GetValueOrDefault(same.Key, now);
            var kept = same.MinBy(item => Math.Abs(item.Expired - end));
            foreach (var item in same.Where(item => item != kept || item.Expired > end + TimeSpan.TicksPerDay))
                Execute(new PlayerExpireFixedNotification { Item = item, ExpirationTick = item == kept ? end : now });
        }

        sessionNonces.IntersectWith(present.Select(days => days?.Nonce)); // the others may come while this game still runs

        // Of the days that run now, those that the player lacks have been bought out.
        UserProxy.Lock();
        foreach (var record in World.TransactionHistories.GetSnapshot())
        {
            bool isPresent = present.Exists(days => days?.TransactionId == record.TransactionId);
            record.TransactionBooked = isPresent ? now : TransactionHistoryItem.MayComeAgain;
        }

        UserProxy.Commit();
        UserProxy.Unlock();
    }

    /// <returns>Whether any of them was new in this run.</returns>
    private bool Book(List<BookingAsset?>? bookings, bool isPromotion)
    {
        string group = isPromotion ? "promos" : "support";
        bool isNew = false;
        foreach (var booking in bookings ?? [])
        {
            if (booking?.TransactionContent is not { } content || !sessionNonces.Add(booking.Nonce))
                continue;

            isNew = true;
            UserProxy.TransactionManager.Append(group, content, booking.TransactionId);
            Execute(new PlayerHandleTransactionsNotification
            {
                TransactionGroup = group,
                ExpirationTick = isPromotion ? booking.Expire : 0,
                SkipProgressScore = isPromotion,
            });
        }

        return isNew;
    }

    private void RequestFriendList(RemoteFriendListRequestNotification request) => Request<List<FriendAsset?>>(
        "RequestFriendListCallback",
        new FriendListData { Offset = request.Offset, Limit = request.Limit },
        (_, friends) => RemoteProxy.RemoteFriendListRequested(ResultOf(friends is not null), friends?.OfType<FriendAsset>().ToList()));

    private void RequestAccountConnect(RemoteAccountConnectRequestNotification request)
    {
        var failed = new AccountConnectAsset { Network = request.Network, Action = request.Action };
        if (string.IsNullOrEmpty(request.Token) && request.Action == Connect)
        {
            if (request.LoginResult == SocialResult.Failure)
                RemoteProxy.RemoteAccountConnected(RemoteResult.AccountFailure, failed);
            else
                RemoteProxy.RemoteAccountConnected(RemoteResult.Error, null);
            return;
        }

        Request<AccountConnectAsset>(
            "RequestAccountConnectCallback",
            new AccountConnectData { Network = request.Network, Token = request.Token, Action = request.Action },
            (status, answer) => RemoteProxy.RemoteAccountConnected(Connected(status, answer), answer?.Network is null ? failed : answer));
    }

    private void RequestAccountCode(Action<RemoteResult, string?>? callback)
    {
        var record = new AccountCodeData();
        var request = remoteClient.PostAsync(record.Uri, [record], completion =>
        {
            var response = completion.ResponseMessage;
            string? code = response.ReadJson<AccountAsset>()?.Code is string { Length: > 0 } text ? text : null;
            var result = code is not null ? RemoteResult.OK
                : response.IsComplete ? RemoteResult.AccountCodeNotAvailable
                : RemoteResult.NoConnection;
            updateHandler.RegisterOneShot(
                _ => Finish(RemoteProxy.LogContext + record.Uri, record.Uri, () => callback?.Invoke(result, code)), 0);
        });
        updateHandler.RegisterOneShot(_ => request.Cancel(), CodePatience);
    }

    private RemoteResult Connected(int status, AccountConnectAsset? answer)
    {
        if (answer?.Network is not { } network || status is not (200 or 409) || (status == 200 && !answer.Result))
            return RemoteResult.AccountFailure;

        bool connects = answer.Action == Connect;
        if (status == 409 || !connects)
            Execute(new SocialLogoutNotification { Network = network });
        if (status == 409)
            return RemoteResult.AccountConflicted;

        if (network is SocialNetwork.Facebook or SocialNetwork.GooglePlus)
        {
            // Set before the result is announced: its listeners read the setting.
            settingManager?.SetValue(
                network == SocialNetwork.Facebook ? Setting.SocialFacebookConnected : Setting.SocialGooglePlusConnected, connects);
            settingManager?.Save();
        }

        return !connects ? RemoteResult.AccountDisconnected
            : settingManager is not null && metaData.AccountId == answer.AccountId ? RemoteResult.AccountConnected
            : RemoteResult.AccountReconnected;
    }

    private static RemoteResult ResultOf(bool success) => success ? RemoteResult.OK : RemoteResult.Error;

    private bool Request<T>(string logContext, IRequestData record, Action<int, T?> handle)
        where T : class => Request(logContext, record.Uri, [record], handle);

    /// <param name="handle">Gets the status and, unless the request failed, the answer; on the main thread.</param>
    /// <returns>False if a request of this kind is running.</returns>
    private bool Request<T>(string logContext, string path, IRequestData[]? records, Action<int, T?> handle)
        where T : class
    {
        if (!runningRequests.TryAdd(path, null))
            return false;

        try
        {
            var canceler = remoteClient.PostAsync(path, records, completion =>
            {
                int status = (int)completion.ResponseMessage.StatusCode;
                // Of all errors only a conflict of accounts comes with an answer.
                bool isConflict = status == 409 && records is [AccountConnectData];
                var answer = completion.ResponseMessage.ReadJson<T>(logContext, despiteStatus: isConflict);
                updateHandler.RegisterOneShot(_ => Finish(logContext, path, () => handle(status, answer)), 0);
            });
            runningRequests.TryUpdate(path, canceler, null);
            return true;
        }
        catch
        {
            IncreaseTimeout();
            runningRequests.TryRemove(path, out _);
            throw;
        }
    }

    private void Finish(string logContext, string path, Action handle)
    {
        runningRequests.TryRemove(path, out _);
#pragma warning disable CA1031 // nothing that the back end says ends the game
        try
        {
            if (!isDisposed)
                handle();
        }
        catch (Exception failure)
        {
            Log.Error(logContext, failure);
        }
#pragma warning restore CA1031
    }

    private void CancelRequests()
    {
        isDisposed = true;
        foreach (var canceler in runningRequests.Values)
            CancelRequest(canceler);
    }
}
