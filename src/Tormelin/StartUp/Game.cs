using System.Globalization;
using Common.Logging;
using Common.Utility;

namespace Tormelin;

/// <summary>This game: its languages, its parts, and what the player reads when something fails.</summary>
public sealed class Game : ScenicLoader
{
    /// <summary>The mediators that the game cannot begin without.</summary>
    public const string MediatorGroupName = "default";

    // The screen sets the pace.
    private const int TargetFrameRate = 0;

    // Beside English.
    private static readonly string[] languages = ["de-DE", "fr-FR", "ru-RU", "it-IT", "es-ES"];

    internal Game(SceneScript sceneScript, IApplicationContext context, Config config, TimeProvider clock)
        : base(
            context,
            config,
            sceneScript,
            TargetFrameRate,
            languages,
            [new LoadingScreen("loading_screen", MediatorGroupName), new Tracker(clock), new Initializer(clock), new Cheats()])
    {
    }

    /// <summary>What ended the game before its time.</summary>
    public Exception? Failure { get; private set; }

    /// <summary>
    /// Why there is no game, in the language of the system. The texts may be what is damaged; then the English sentence has to do.
    /// </summary>
    public static string Explain(StartUpException refusal)
    {
#pragma warning disable CA1031 // it has been told what is wrong
        try
        {
            var texts = ScenicBootstrap.I18nManager();
            texts.SetSupported(languages);
            texts.SetNearestCulture(CultureInfo.CurrentUICulture.Name);
            if (texts.HasText(refusal.Tag))
                return texts.GetFormatted(refusal.Tag, new() { { "detail", refusal.Detail } });
        }
        catch (Exception)
        {
        }
#pragma warning restore CA1031

        return refusal.Message;
    }

    /// <summary>Only the first failure counts: what follows is mostly its doing.</summary>
    public override void OnError(ErrorSource errorSource, Exception failure)
    {
        if (CurrentState == State.Hold)
            return;

        (CurrentState, Failure) = (State.Hold, failure);
        if (errorSource == ErrorSource.ViewLoaded)
            Log.Severe($"Runtime({errorSource})", "{0}", failure);
        else
            Log.Error($"Runtime({errorSource})", failure);
        Tell(failure);
        // Last, because saving may be what is broken.
        Mvc.Controller.ExecuteCommand(new ProgressShutdownNotification());
    }

    private void Tell(Exception failure)
    {
        if (ExceptionHelper.Contains<InvalidVersionException>(failure))
        {
            Dialogs.Alert(Say("ui_popup_version_deprecated_title"), Say("ui_popup_version_deprecated_info"), Say("ui_button_apply"), () =>
            {
                ApplicationContext.OpenMarket("");
                ShutDown();
            });
            return;
        }

        string message = ExceptionHelper.Contains<ProgressModuleException>(failure)
            ? "plugin_alert_unexpected_error_message_progress"
            : "plugin_alert_unexpected_error_message";
        Dialogs.Alert(Say("plugin_alert_unexpected_error_title"), Say(message), Say("plugin_alert_unexpected_error_button"), ShutDown);
    }

    /// <summary>The texts themselves may be what is broken.</summary>
    private string Say(string tag)
    {
        try
        {
            if (I18nManager.HasText(tag))
                return I18nManager.GetFormatted(tag);
        }
        catch (InvalidDataException failure)
        {
            Log.Error(nameof(Game), failure);
        }

        return tag switch
        {
            "plugin_alert_unexpected_error_title" => "Something went wrong",
            "plugin_alert_unexpected_error_message" => "The game must close. Installing it again may help.",
            "plugin_alert_unexpected_error_button" => "Close the game",
            _ => tag,
        };
    }
}
