namespace Tormelin.Tests;

public sealed class PromptsTest
{
    [Test]
    public void TheOwnerOfAPromptHearsTheAnswerAndThePromptCloses()
    {
        using var game = HeadlessGame.Start();
        var answers = new List<ViewEventAction>();
        game.Game.Mvc.View.RegisterMediator(new Listener(answers, this));
        var prompt = new ScenicPromptSimpleViewComponent(game.Facade, "popup_prompt_exit_game", "griffin");
        game.Send(new ScenicOpenPromptNotification(prompt, this));
        game.Window("popup_prompt_exit_game");

        game.Press(Keys.Escape);
        game.Run(0.1);
        Assert.That(game.IsOpen("popup_prompt_exit_game"), Is.False);
        Assert.That(answers, Is.EqualTo([ViewEventAction.Close]));
    }

    [Test]
    public void AGoodIsExplainedOnceForTwoQuickClicks()
    {
        const string Origin = "popup_prompt_info_resource";
        using var game = HeadlessGame.Start();
        for (int i = 0; i < 2; i++)
        {
            game.Send(new ScenicOpenPromptNotification(new ScenicPromptCurrencyInfoViewComponent(
                game.Facade, game.Game.Mvc.Controller, Origin, "", game.Definition<ResourceDefinition>("timber"))));
            game.Step();
        }

        game.Window(Origin);
        game.Press(Keys.Escape);
        game.Run(0.5);
        Assert.That(game.IsOpen(Origin), Is.False);
    }

    [Test]
    public void AButtonThatIsHiddenInTheFrameOfItsClickDoesNothing()
    {
        using var game = HeadlessGame.Start();
        game.Press(Keys.Escape);
        var leave = game.Window("popup_prompt_exit_game")["leave"];
        leave.Get<UiButton>().Clicked.Insert(0, () => leave.Object.SetActive(false));
        leave.Click();
        game.Run(1);
        Assert.That(game.Ended, Is.False);
    }

    [Test]
    public void LeavingIsAskedAboutFirst()
    {
        using var game = HeadlessGame.Start();
        game.Press(Keys.Escape);
        game.Window("popup_prompt_exit_game");
        game.Press(Keys.Escape);
        game.Run(1);
        Assert.That((game.IsOpen("popup_prompt_exit_game"), game.Ended), Is.EqualTo((false, false)), "the same key takes it back");

        game.Press(Keys.Escape);
        game.Window("popup_prompt_exit_game").Click("stay");
        game.Run(1);
        Assert.That((game.IsOpen("popup_prompt_exit_game"), game.Ended), Is.EqualTo((false, false)));

        game.Press(Keys.Escape);
        game.Window("popup_prompt_exit_game").Click("leave");
        game.RunUntil(() => game.Ended);
    }

    [Test]
    public void AClosedWindowFadesAsAWhole()
    {
        using var game = HeadlessGame.Start();
        game.Press(Keys.Escape);
        game.Window("popup_prompt_exit_game");
        game.Press(Keys.Escape);
        game.Run(0.05);
        Assert.That((game.IsOpen("popup_prompt_exit_game"), IsBackdropDrawn()), Is.EqualTo((false, true)));
        var kept = game.Backend.Frame.Batches.FindAll(batch => batch.Texture == Texture.Kept);
        Assert.That(kept.Select(batch => batch.IndexCount), Is.EqualTo([0, 6]), "what lies behind it is kept, and drawn over it");
        game.Run(0.15);
        Assert.That(IsBackdropDrawn(), Is.False);

        bool IsBackdropDrawn() => game.Backend.Frame.Batches.Exists(batch => batch.Texture == Texture.Screen);
    }

    [Test]
    public void TheLayersOfTheWindowsStandInTheirOrder()
    {
        using var game = HeadlessGame.Start();
        var root = game.Facade.WindowManager.Root;
        Assert.That(string.Join(' ', root.Children.Select(layer => layer.Name)), Is.EqualTo(
            "default edit_offer_anchor edit_select_anchor edit_anchor popup_lower popup popup_upper popup_levelup special system"));
    }

    [Test]
    public void APromptCoversTheWindowOfABuildingThatOpensAfterIt()
    {
        using var game = HeadlessGame.Start();
        game.Press(Keys.Escape);
        var prompt = game.Window("popup_prompt_exit_game");
        game.Execute(new PlayfieldChangeFocusListNotification { Items = [game.Building("castle01")] });
        game.Window("popup_info_main_building");
        prompt.Click("stay");
        game.Window("popup_info_main_building").Click("close");
        Assert.That(game.IsOpen("popup_info_main_building"), Is.False);
    }

    private sealed class Listener(List<ViewEventAction> answers, object owner) : ScenicMediator<Listener>
    {
        public override void OnRegister() => View.RegisterObserver(this, [ScenicDefaultCustomEventNotification.ID]);

        public override void HandleNotification(IViewNotification notification)
        {
            if (notification is ScenicDefaultCustomEventNotification answer && answer.Owner == owner)
                answers.Add(answer.Event);
        }
    }
}
