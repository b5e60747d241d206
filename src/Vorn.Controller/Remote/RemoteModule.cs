using Common.Network.Http.Client;
using Common.Network.Rest;
using Common.Serialization;

namespace Vorn.Controller;

/// <summary>
/// Speaks with the back end for the game. Until there is an account it only queues records; see
/// <see cref="RemoteStartupNotification"/>.
/// </summary>
public sealed partial class RemoteModule : ModuleBase
{
    public const string ApiVersion = "2.1";

    // In milliseconds.
    private const int TimeoutBase = 5000, MaxTimeout = 300_000, MaxBlockingTimeout = 10_000;
    private const float TimeoutFactor = 1.25f;

    private readonly JsonHandler jsonHandler = new(new() { IncludeDefaultValuesOnSerialize = true, IncludeNullValuesOnSerialize = true });
    private readonly UpdateHandler updateHandler;
    private readonly SettingManager? settingManager;
    private readonly ClientHttpRequestFactoryBase requestFactory, blockingFactory;
    private readonly RemoteMetaData metaData;
    private readonly RemoteClient remoteClient;
    private int timeOutIncrease;

    public RemoteModule(
        IMvcHandler mvc,
        string userProxyName,
        UpdateHandler updateHandler,
        SettingManager? settingManager,
        BackEnd backEnd,
        string publicKey,
        RemoteMetaData metaData,
        TimeProvider clock)
        : base(mvc, userProxyName)
    {
        this.updateHandler = updateHandler;
        this.settingManager = settingManager;
        this.metaData = metaData;
        (requestFactory, blockingFactory) = (CreateFactory(), CreateFactory());
        remoteClient = new(new(requestFactory, backEnd.BaseUri), new(blockingFactory, backEnd.BaseUri), metaData, jsonHandler, clock);
        RemoteProxy = AddProxy(new RemoteProxy(remoteClient));
        settingManager?.AfterUpdate += OnUpdateSettings;

        Answer<RemoteStartupNotification>("Remote startup failed: ", request =>
        {
            bool hasStarted = Startup();
            request.Callback?.Invoke(hasStarted);
        });
        Answer<RemoteEnqueueRequestNotification>("Enqueue request failed: ", request => RemoteProxy.Enqueue(request.RequestData));

        ClientHttpRequestFactoryBase CreateFactory()
        {
            var factory = backEnd.CreateFactory(TimeoutBase);
            factory.Headers["X-Application-Publickey"] = publicKey;
            factory.Headers["X-Application-Apiversion"] = ApiVersion;
            return factory;
        }
    }

    public RemoteProxy RemoteProxy { get; }

    public static void CancelRequest(RestRequestCanceler? canceler) => canceler?.Cancel();

    public RemoteMetaData GetMetaData() => metaData;

    /// <summary>Later envelopes name this session.</summary>
    public void SetSessionId(string sessionId) => metaData.SessionId = sessionId;

    public void SetMaxTimeout() => SetTimeout(MaxTimeout);

    public override void Dispose()
    {
        settingManager?.AfterUpdate -= OnUpdateSettings;
        updateHandler.Unregister(ExecuteRequestPromos);
        CancelRequests();
        base.Dispose();
    }

    protected override Exception CreateFailure(string message, Exception cause) => new RemoteModuleException(message, cause);

    // Nothing here changes the world by itself; gifts are booked by the player's module.
    private void Answer<T>(string failureText, Action<T> execute)
        where T : CustomControllerNotification<T> => AddCommand(failureText, execute, changesWorld: false);

    /// <returns>False without an account.</returns>
    private bool Startup()
    {
        string? accountId = settingManager?.GetValue(Setting.AccountId) as string;
        if (string.IsNullOrEmpty(accountId))
        {
            accountId = TryRequestAccount();
            RemoteProxy.IsNewAccount = accountId is not null;
        }

        SetMaxTimeout();
        // Also without an account: with that of a castle that was given up, its backup would come back.
        metaData.AccountId = accountId;
        if (accountId is null)
            return false;

        RemoteProxy.ContactId = settingManager?.GetValue(Setting.ContactId) as string;
        settingManager?.SetValue(Setting.AccountId, accountId);
        settingManager?.Save();

        const string AccountFailure = "Remote account connect failed: ";
        Answer<RemoteSessionRequestNotification>("Remote session request failed: ", request => RequestSession(request.SessionData));
        Answer<RemoteSupportCodeRequestNotification>("Remote support request failed: ", request => RequestSupport(request.Code));
        Answer<RemotePromoRequestNotification>("Remote promo request failed: ", request => RequestPromos(request.IntervalInSeconds));
        Answer<RemoteFriendListRequestNotification>("Remote friend request failed: ", RequestFriendList);
        Answer<RemoteAccountConnectRequestNotification>(AccountFailure, RequestAccountConnect);
        Answer<RemoteAccountSwitchRequestNotification>(AccountFailure, to => UpdateAccount(to.AccountId, to.ContactId, null));
        Answer<RemoteAccountCodeRequestNotification>(AccountFailure, request => RequestAccountCode(request.Callback));
        return true;
    }

    /// <returns>Null if the back end has made none.</returns>
    private string? TryRequestAccount()
    {
        var record = new AccountCreateData();
        using var response = remoteClient.Post(record.Uri, record);
        if (response.ReadJson<AccountAsset>()?.AccountId is string { Length: > 0 } accountId)
            return accountId;

        IncreaseTimeout();
        return null;
    }

    private void UpdateAccount(string? accountId, string? contactId, string? geoCountryCode)
    {
        if (!string.IsNullOrEmpty(accountId))
        {
            metaData.AccountId = accountId;
            settingManager?.EnqueueValue(Setting.AccountId, accountId);
        }

        if (!string.IsNullOrEmpty(contactId))
            settingManager?.EnqueueValue(Setting.ContactId, contactId);
        if (!string.IsNullOrEmpty(geoCountryCode))
            settingManager?.EnqueueValue(Setting.GeoCountryCode, geoCountryCode);
        settingManager?.EnqueueSave();
    }

    private void OnUpdateSettings(Setting setting, object? previous)
    {
        string? value = settingManager!.GetValue(setting) as string;
        if (setting == Setting.ContactId)
            RemoteProxy.ContactId = value;
        if (setting != Setting.AccountId)
            return;

        if (!string.IsNullOrEmpty(value))
            metaData.AccountId = value;
        if (previous is string { Length: > 0 } before && !before.Equals(value, StringComparison.OrdinalIgnoreCase))
        {
            RemoteProxy.IsNewAccount = false;
            RemoteProxy.Enqueue(new AccountSwitchData { PreviousAccountId = before });
        }
    }

    /// <summary>After a failure the line may just be slow.</summary>
    private void IncreaseTimeout()
    {
        if (requestFactory.TimeoutMilliseconds < MaxTimeout)
            SetTimeout(Math.Min(MaxTimeout, (int)(++timeOutIncrease * TimeoutFactor * TimeoutBase)));
    }

    private void SetTimeout(int timeout) =>
        (requestFactory.TimeoutMilliseconds, blockingFactory.TimeoutMilliseconds) = (timeout, Math.Min(timeout, MaxBlockingTimeout));

    /// <summary>A member counts only if it is a text.</summary>
    private sealed class AccountAsset
    {
        [Property("aid")] public object? AccountId { get; set; }

        [Property("code")] public object? Code { get; set; }
    }
}
