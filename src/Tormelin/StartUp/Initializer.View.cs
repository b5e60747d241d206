namespace Tormelin;

/// <remarks>Notifications reach the mediators in the order of their registration.</remarks>
internal sealed partial class Initializer
{
    private WindowLayers layers = null!;

    private void PrepareView()
    {
        layers = new WindowLayers(loader.Mvc.Model.Proxy<ScenicViewProxy>()!.WindowManager);
        var playfieldScene = new ScenicSceneDefault(new(0, 3600), 10);
        Register(new ScenicCameraMediator(mediator => new ScenicCameraViewComponent(mediator, layers.CameraMovement)));
        Register(new ScenicCameraFocusMediator(mediator => new ScenicCameraFocusViewComponent(mediator, layers.CameraFocus)));
        Register(new GroundsMediator());
        Register(new TileObjectsMediator(playfieldScene));
        Register(new LeaveMediator(loader.ViewUpdateHandler));
        Register(new ScenicPromptMediator());
        Register(new ScenicAudioMediator("Audio/default_audio_controller"));
    }

    private void Register(IScenicModuleMediator mediator) => loader.RegisterMediator(mediator, Game.MediatorGroupName);
}
