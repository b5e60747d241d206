/*
 * Turns each social notification into a SocialJob and queues it; UpdateJobs starts the job at the
 * head and leaves it there until it is answered. If a login is needed first, its success only
 * clears isRunning, so that a later frame starts the same job again, this time with the request
 * itself. OnJobComplete takes the job off the queue and then lets it tell those who wait. The
 * queue and isRunning belong together and change only under the lock on jobs.
 */
using Common.Logging;

namespace Vorn.Controller;

/// <summary>
/// Works with the social networks, one request after the other. The next one starts in a later frame than the last has
/// ended; before that, the player is logged in if the request needs it.
/// </summary>
public sealed class SocialModule : ModuleBase
{
    private readonly Queue<SocialJob> jobs = new();
    private readonly SocialProxy proxy;
    /// <summary>
    /// True from the start of the head job until its login or its request is answered; nothing else
    /// starts meanwhile.
    /// </summary>
    private bool isRunning;

    public SocialModule(
        IMvcHandler mvc, UpdateHandler updateHandler, IReadOnlyList<ISocialNetworkImplementor> socialNetworks)
        : base(mvc, PlayerProxy.ID)
    {
        RunEveryFrame(updateHandler, UpdateJobs);
        proxy = AddProxy(new SocialProxy(socialNetworks));
        AddCommand<SocialPublishMessageNotification>("Social publish failed: ", Publish, changesWorld: false);
        AddCommand<SocialRequestProfileSingleNotification>("Social request profile failed: ", RequestProfile, changesWorld: false);
        AddCommand<SocialLoginNotification>("Social login failed: ", Login, changesWorld: false);
        AddCommand<SocialLogoutNotification>("Social logout failed: ", Logout, changesWorld: false);
        AddCommand<SocialOpenInviteDialogueNotification>("Social invite failed: ", Invite, changesWorld: false);
    }

    protected override Exception CreateFailure(string message, Exception cause) =>
        new SocialModuleException(message, cause);

    // The game's server learns of every attempt.
    private void Login(SocialLoginNotification sent)
    {
        string? token = null;
        Add(new(
            sent.Network,
            _ => false,
            (network, done) => network.Login((result, received) =>
            {
                // A token that comes with a failed login is dropped, so the server gets one only
                // together with Success.
                token = result == SocialResult.Success ? received : null;
                done(result);
            }),
            result => Execute(
                new RemoteAccountConnectRequestNotification { Network = sent.Network, Token = token, LoginResult = result })));
    }

    private void Logout(SocialLogoutNotification sent) => Add(new(
        sent.Network,
        _ => false,
        (network, done) =>
        {
            // Logout gives no answer of its own, so the job reports success as soon as the call
            // returns.
            network.Logout();
            done(SocialResult.Success);
        },
        _ => { }));

    private void Publish(SocialPublishMessageNotification sent) => Add(new(
        sent.Network,
        _ => true,
        (network, done) => network.PublishMessage(done, sent.PublishEntity),
        result =>
        {
            sent.Callback?.Invoke(result);
            proxy.HasPublished(result, sent.Parent);
        }));

    private void RequestProfile(SocialRequestProfileSingleNotification sent)
    {
        ISocialProfile? profile = null;
        // Tells a Cancel that the network gave to the request from one that OnLoginComplete made
        // of a refused login; the callback hears only the former.
        bool hasAnswered = false;
        Add(new(
            sent.Network,
            network => network.RequestProfileRequiresLogin,
            (network, done) => network.RequestProfile(
                (result, found) =>
                {
                    (profile, hasAnswered) = (found, true);
                    done(result);
                },
                sent.NetworkId,
                sent.PictureDimension),
            result =>
            {
                // Only a refused login is silent.
                if (hasAnswered || result != SocialResult.Cancel)
                    sent.Callback?.Invoke(result, profile);
            }));
    }

    private void Invite(SocialOpenInviteDialogueNotification sent) => Add(new(
        sent.Network, _ => true, (network, done) => network.OpenInviteDialogue(done, sent.InviteEntity), _ => { }));

    private void Add(SocialJob job)
    {
        lock (jobs)
            jobs.Enqueue(job);
    }

    private void UpdateJobs(float deltaTime)
    {
        // The lock is held while the request starts. A network that answers within the call enters
        // it again on the same thread, which a monitor allows.
        lock (jobs)
        {
            if (isRunning || !jobs.TryPeek(out var job))
                return;

            // Set before Start, because an answer within the call clears it again; set afterwards,
            // it would stay true and block the queue.
            isRunning = true;
#pragma warning disable CA1031 // a request that fails must neither stop the game nor those that wait behind it
            try
            {
                // The lookup is inside the try too, so that its failure ends this job and not the
                // frame.
                Start(job, proxy.GetSocialNetwork(job.Network));
            }
            catch (Exception failure)
            {
                Log.Error("Social", "A request to {0} has failed: {1}", job.Network, failure);
                // If the exception came out of the job's own finish, the job has left the queue
                // already and this does nothing.
                OnJobComplete(job, SocialResult.Failure);
            }
#pragma warning restore CA1031
        }
    }

    private void Start(SocialJob job, ISocialNetworkImplementor network)
    {
        if (job.RequiresLogin(network))
            network.Login((result, _) => OnLoginComplete(job, result));
        else
            job.Execute(network, result => OnJobComplete(job, result));
    }

    private void OnLoginComplete(SocialJob job, SocialResult result)
    {
        // Every result but Success becomes Cancel, whatever the network said; RequestProfile
        // relies on that to keep silent.
        if (result != SocialResult.Success)
        {
            OnJobComplete(job, SocialResult.Cancel);
            return;
        }

        lock (jobs)
        {
            // The job stays at the head. With this set, RequiresLogin is false on the next start,
            // even if the network still reports no login.
            job.HasLoggedIn = true;
            if (IsNext(job))
                isRunning = false;
        }
    }

    private void OnJobComplete(SocialJob job, SocialResult result)
    {
        lock (jobs)
        {
            if (!IsNext(job))
                return; // answered before

            jobs.Dequeue();
            isRunning = false;
        }

        // Comes after the dequeue, so that a finish which throws or adds a new job finds the queue
        // ready to go on.
        job.Finish(result);
    }

    /// <summary>
    /// Compares references and is false for an empty queue; callers hold the lock.
    /// </summary>
    private bool IsNext(SocialJob job) => jobs.TryPeek(out var next) && next == job;
}
