/*
 * Tests the queue of requests to social networks. Notifications add requests, Wait lets the module
 * start the next one, and a later request stays back until the current one is answered. The test's
 * network notes each call and keeps its callback, so a test decides with Answer when and how the
 * call ends. Results and the connect requests for the server go into the same list.
 */
using Common.Math;

namespace Vorn.Controller.Tests;

public class SocialTest
{
    private readonly TestGame game = new();
    private readonly Network network = new();
    private readonly List<string> answers = [];

    public SocialTest()
    {
        _ = new SocialModule(game.Mvc, game.Frames, [network]);
        // Receives the connect requests that the module sends after a login and writes them down
        // in the order in which they come.
        game.Mvc.Controller.RegisterCommand(RemoteAccountConnectRequestNotification.ID, new Server(answers));
    }

    [Test]
    public void RequestsRunOneAfterTheOther()
    {
        Publish("first");
        Publish("second");
        game.Wait();
        game.Wait();
        Assert.That(network.Calls, Is.EqualTo(["login"]));

        // Login does not set this by itself, so the test has to do it before it answers.
        network.IsLoggedIn = true;
        network.Answer(SocialResult.Success);
        game.Wait();
        game.Wait();
        Assert.That(network.Calls, Is.EqualTo(["login", "first"]));

        network.Answer(SocialResult.Failure);
        // Reaches the callback of "first" again, as "second" does not start before the next frame.
        // It must not count as another answer.
        network.Answer(SocialResult.Success); // once is enough
        game.Wait();
        // The single answer also shows that a login made for a publish request sends no connect
        // request.
        Assert.That((network.Calls[^1], answers.Single()), Is.EqualTo(("second", "first: Failure")));
        // The views are told of a publish that failed, too.
        Assert.That(game.TakeSent<SocialPublishedNotification>().Single().Parent, Is.EqualTo("first"));
    }

    [Test]
    public void WhoRefusesToLogInCancelsOneRequest()
    {
        Publish("first");
        game.Execute(new SocialRequestProfileSingleNotification
        {
            Network = "dummy",
            NetworkId = "me",
            Callback = (result, _) => answers.Add($"profile: {result}"),
        });
        game.Wait();
        // Refuses the login, which ends the first request. The profile request needs no login, so
        // it starts in the next frame, and the second answer is its own.
        network.Answer(SocialResult.Cancel);
        game.Wait();
        network.Answer(SocialResult.Success);
        Assert.That(answers, Is.EqualTo(["first: Cancel", "profile: Success"]));
    }

    [Test]
    public void AnInvitationWaitsForTheLogin()
    {
        game.Execute(new SocialOpenInviteDialogueNotification { Network = "dummy", InviteEntity = new("come", "come") });
        game.Wait();
        network.IsLoggedIn = true;
        network.Answer(SocialResult.Success);
        game.Wait();
        Assert.That(network.Calls, Is.EqualTo(["login", "come"]));
    }

    [Test]
    public void TheServerLearnsOfEveryLogin()
    {
        foreach (var result in (SocialResult[])[SocialResult.Success, SocialResult.Failure])
        {
            game.Execute(new SocialLoginNotification { Network = "dummy" });
            game.Wait();
            network.Answer(result);
        }

        // The network hands over a token with either result; after a failure the module does not
        // pass it on.
        Assert.That(answers, Is.EqualTo(["connect dummy token", "connect dummy "]));
    }

    [Test]
    public void ARequestThatFailsHoldsNobodyUp()
    {
        // Has to be set before the first call, as otherwise TestGame fails the test at the logged
        // error.
        game.ExpectedErrors = [];
        Publish("nowhere", "unknown");
        game.Execute(new SocialLogoutNotification { Network = "dummy" });
        game.Wait();
        game.Wait();
        Assert.That((answers.Single(), network.Calls.Single()), Is.EqualTo(("nowhere: Failure", "logout")));
        Assert.That(game.ExpectedErrors.Single(), Does.Contain("Given network 'unknown' is not loaded"));
    }

    [Test]
    public void AProfileRequestThatTheNetworkCancelsIsAnswered()
    {
        game.Execute(new SocialRequestProfileSingleNotification
        {
            Network = "dummy",
            NetworkId = "friend",
            Callback = (result, _) => answers.Add($"{result}"),
        });
        game.Wait();
        network.Answer(SocialResult.Cancel);
        Assert.That(answers, Is.EqualTo(["Cancel"]));
    }

    /// <summary>
    /// The message also serves as Parent and as the label of the answer, so a result can be traced
    /// to its request.
    /// </summary>
    private void Publish(string message, string networkName = "dummy") => game.Execute(new SocialPublishMessageNotification
    {
        Network = networkName,
        PublishEntity = new(message, "Tormelin"),
        Parent = message,
        Callback = result => answers.Add($"{message}: {result}"),
    });

    private sealed class Network : ISocialNetworkImplementor
    {
        /// <summary>
        /// Holds the callback of the latest call. Answer does not clear it, so a test can answer
        /// the same call twice.
        /// </summary>
        private Action<SocialResult>? waiting;

        public List<string> Calls { get; } = [];

        public bool CanPublish => true;

        string ISocialNetworkImplementor.Network => "dummy";

        public bool IsLoggedIn { get; set; }

        public bool RequestProfileRequiresLogin => false;

        public void Answer(SocialResult result) => waiting!(result);

        public void Login(Action<SocialResult, string?>? callback) => Note("login", result => callback!(result, "token"));

        public void PublishMessage(Action<SocialResult>? callback, SocialPublishEntity publishEntity) =>
            Note(publishEntity.Message, callback);

        public void OpenInviteDialogue(Action<SocialResult>? callback, SocialInviteEntity inviteEntity) =>
            Note(inviteEntity.Message, callback);

        public void RequestProfile(
            Action<SocialResult, ISocialProfile?>? callback, string networkId, Vector2I pictureDimension) =>
            Note(networkId, result => callback!(result, null));

        public void Logout() => Note("logout", null);

        private void Note(string call, Action<SocialResult>? callback)
        {
            Calls.Add(call);
            waiting = callback;
        }
    }

    private sealed class Server(List<string> requests) : SimpleCommand
    {
        public override void Execute(IControllerNotification notification)
        {
            var request = (RemoteAccountConnectRequestNotification)notification;
            requests.Add($"{request.Action} {request.Network} {request.Token}");
        }
    }
}
