namespace Tormelin.Tests;

/// <summary>What the tests of backups and copies do with their games. A castle is known by its coins.</summary>
internal static class Castles
{
    public const string Prompt = "popup_prompt_generic_cancel_no_icon";

    extension(HeadlessGame game)
    {
        public string AccountId => game.Setting(Vorn.Model.Setting.AccountId);

        public string Setting(Setting setting) => $"{game.Game.SettingManager.GetValue(setting)}";

        public string Log() => File.ReadAllText(Path.Combine(game.Folder, "log.txt"));

        /// <param name="experience">The more, the further on the castle is; it stays below the second level.</param>
        public void Mark(long coins, long experience = 0)
        {
            game.SetStock("coins", coins);
            if (experience > 0)
                game.Execute(new PlayerBookNotification { DefinitionId = KnownIds.Experience, Amount = experience });
            game.Execute(new ProgressSaveNotification());
        }

        public ProgressStatus SaveTo(ProgressSource target) => game.Request<ProgressSaveStatusChangedNotification>(
            target == ProgressSource.Cloud ? new ProgressSaveCloudNotification() : new ProgressBackupRemoteNotification(),
            save => save.Source == target && save.SaveStatus != ProgressStatus.Pending).SaveStatus;

        public (RemoteResult Result, string? Code) AskForCode()
        {
            (RemoteResult, string?)? answer = null;
            game.Execute(new RemoteAccountCodeRequestNotification { Callback = (result, code) => answer = (result, code) });
            game.RunUntil(() => answer != null, seconds: 1);
            return answer!.Value;
        }

        public void EnterCode(string code)
        {
            game.Execute(new SocialLoginNotification { Network = SocialNetwork.Larkspill });
            game.Answer("ui_popup_backup_restore_prompt_download_info", "ui_button_apply", code);
        }

        public void LoseSaves()
        {
            game.Quit();
            Directory.Delete(Path.Combine(game.Folder, "progress"), recursive: true);
        }

        public void AwaitStart() => game.RunUntil(() => game.Game.IsActive, seconds: 5);
    }
}
