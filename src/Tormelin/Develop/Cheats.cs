namespace Tormelin;

/// <summary>Keeps the running game within reach of a debugger. It does nothing by itself.</summary>
public sealed class Cheats : ScenicLoaderBrickBase
{
    public static bool Crash { get; set; }

    public static IMvcHandler? Mvc { get; private set; }

    public ScenicLoader? ScenicLoader { get; private set; }

    public override void Init(ScenicLoader loader) => (ScenicLoader, Mvc) = (loader, loader.Mvc);

    public override bool OnLoaded(string mediatorGroup) => mediatorGroup == Game.MediatorGroupName;

    public override void OnQuit() => Mvc = null;
}
