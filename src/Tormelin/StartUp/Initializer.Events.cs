namespace Tormelin;

/// <remarks>Festive days and special offers.</remarks>
internal sealed partial class Initializer
{
    private void RegisterCampaigns(IScenicScene playfieldScene)
    {
        Register(new CampaignHudMediator(KnownIds.QuietSunday));
        var gundo = new CampaignAmbassadorMediator.CampaignConfiguration(
            KnownIds.Gundo, "Sprites/character_orc01", new(-3, 0, -11), "resourcesbundle02");
        Register(new CampaignAmbassadorMediator(playfieldScene, loader.InputHandler, gundo));
        Register(new CampaignSummerEventMediator());
    }

    /// <summary>These join the others when the main screen is there, in which their icons stand.</summary>
    private void LoadPromotions()
    {
        Join(new PromotionsMediator(
            parent => new PromotionStarterPack(parent, mediator => new(mediator, "UI/hud_promo_starterpack")),
            parent => new PromotionBundle(parent, mediator => new(mediator, "UI/popup_promotion_bundle02")),
            parent => new PromotionOneTimeCampaign(parent, KnownIds.HelpingBasket)));
        Join(new CampaignMediator(loader.ViewUpdateHandler));

        void Join(IScenicModuleMediator mediator)
        {
            loader.Mvc.View.RegisterMediator(mediator, Game.MediatorGroupName);
            mediator.Load();
        }
    }
}
