namespace Tormelin;

/// <summary>The window that tells of the bundle. Give it its values, then load it.</summary>
public sealed class PromoBundleViewComponent(IScenicModuleMediator parentMediator, string asset)
    : ScenicPromptViewComponentBase(parentMediator.Facade, WindowName(asset));
