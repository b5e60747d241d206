namespace Tormelin;

/// <remarks>Notifications reach the mediators in the order of their registration.</remarks>
internal sealed partial class Initializer
{
    private WindowLayers layers = null!;

    private void PrepareView()
    {
        layers = new WindowLayers(loader.Mvc.Model.Proxy<ScenicViewProxy>()!.WindowManager);
        Register(new IslandMediator(loader.ViewUpdateHandler));
        Register(new ScenicAudioMediator("Audio/default_audio_controller"));
    }

    private void Register(IScenicModuleMediator mediator) => loader.RegisterMediator(mediator, Game.MediatorGroupName);
}
