using System.Text;
using Common.Logging;

namespace Tormelin.Service;

/// <summary>The game's back end: a request goes in, an answer comes out. It may be called on any thread.</summary>
public sealed class GameService : IDisposable
{
    /// <summary>The context of all that the service logs. Reporting such an entry to the service could cause the next one.</summary>
    public const string LogContext = "Service";

    public const string FileName = "service.db";

    /// <summary>What the answer to GET /probe begins with.</summary>
    public const string ProbeMarker = "Tormelin service";

    private readonly Database database;
    private readonly Dictionary<(string Method, string Path), Func<ServiceRequest, ServiceAnswer>> routes = [];

    private GameService(ServiceSettings settings, bool isInGame, Lazy<ServiceContent> content)
    {
        database = new Database(Path.Combine(settings.DataFolder, FileName), isDispensable: isInGame);
        var attempts = new Attempts(settings.Clock);
        var uploads = new Uploads(database, mostOfAll: isInGame ? 8 : null, settings.MostUploadedBytes);
        var users = new CloudUsers(database, attempts);
        var accounts = new AccountPaths(database, attempts, users, settings.Clock);
        var backups = new BackupPaths(uploads);
        var gifts = new GiftPaths(database, attempts, content, settings.Clock);
        var records = new RecordPaths(database, settings, mostOfEachPath: isInGame ? 200 : 50_000);
        var cloud = new CloudPaths(users, uploads, settings.Clock);

        routes[("GET", "/probe")] = _ => new(OK, Encoding.UTF8.GetBytes(ProbeMarker), "text/plain; charset=utf-8");
        routes[("POST", "/larkspill/login")] = request => database.Run(() => accounts.Login(request));
        Add("/account/create", AccountPaths.Create, isStored: false);
        Add("/account/code", accounts.GiveCode);
        Add("/account/connect", accounts.Connect);
        Add("/account/switch", accounts.Switch);
        Add("/binary/progress", backups.Download);
        Add("/binary/progress", backups.Upload, "PUT");
        Add("/binary/progressreset", backups.Reset);
        Add("/supports/progress", backups.KeepForSupport);
        Add("/promos", gifts.Promos, isStored: false);
        Add("/supports/code", gifts.Redeem);
        Add("/social/friends", gifts.Friends, isStored: false);
        Add("/sessions/create", records.OpenSession);
        foreach (string path in RecordPaths.Paths)
            Add(path, records.Keep);
        Add("/google/signin", users.SignIn, isStored: false); // opens its own transactions, around the slow hash
        Add("/google/signout", users.SignOut);
        Add("/google/requestupload", cloud.RequestUpload);
        Add("/google/upload", cloud.Upload, "PUT");
        Add("/google/requestdownload", cloud.RequestDownload);
        Add("/google/download/", cloud.Download);
        Add("/google/reset", cloud.Reset);

        void Add(string path, Func<Call, ServiceAnswer> answer, string method = "POST", bool isStored = true) =>
            routes[(method, path)] = request =>
            {
                var call = Call.Open(request, settings.PublicKey);
                return isStored ? database.Run(() => answer(call)) : answer(call);
            };
    }

    /// <summary>
    /// The service inside the game. This returns at once and never fails: the file is opened beside the caller; a damaged one is
    /// set aside, and where none can be written the service works in memory.
    /// </summary>
    public static GameService OpenInGame(ServiceSettings settings)
    {
        var service = new GameService(settings, isInGame: true, new(() => ServiceContent.Load(settings.ContentFolder)));
        new Thread(() => service.Guard("Opening", service.WarmUp)) { IsBackground = true, Name = LogContext }.Start();
        return service;
    }

    /// <summary>The service for several players. It fails if file or content cannot be used: their backups are never set aside.</summary>
    public static GameService OpenShared(ServiceSettings settings)
    {
        var service = new GameService(settings, isInGame: false, new(ServiceContent.Load(settings.ContentFolder)));
        service.WarmUp();
        return service;
    }

    /// <summary>Never fails: a bad request gets a status from 400, a failure of the service itself 503.</summary>
    public ServiceAnswer Handle(ServiceRequest request)
    {
        if (!routes.TryGetValue((request.Method, request.Path), out var route))
            return new(routes.Keys.Any(known => known.Path == request.Path) ? MethodNotAllowed : NotFound);
        return request.Body.Length > ServiceRequest.MaxBodyLength ? new(RequestEntityTooLarge) : Guard(request.Path, () => route(request));
    }

    /// <summary>Waits for the request that is being stored; later ones are refused.</summary>
    public void Dispose() => database.Dispose();

    private ServiceAnswer WarmUp() => database.Run(() => ServiceAnswer.Json(new JsonObject()));

    private ServiceAnswer Guard(string task, Func<ServiceAnswer> answer)
    {
        try
        {
            return answer();
        }
        catch (RefusalException refusal)
        {
            return new(refusal.Status);
        }
        catch (Exception failure)
        {
            if (!database.IsDisposed)
                Log.Error(LogContext, "{0} failed: {1}", task, failure);
            return new(ServiceUnavailable);
        }
    }
}
