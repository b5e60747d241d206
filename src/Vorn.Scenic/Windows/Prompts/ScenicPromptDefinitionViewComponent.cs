/*
 * Hands its one definition, as a list of one, to the window's processor before the base call
 * starts loading the content.
 */
namespace Vorn.Scenic;

/// <summary>Explains a thing.</summary>
public sealed class ScenicPromptDefinitionViewComponent(ScenicViewProxy facade, string asset, string iconAsset, RootDefinition definition)
    : ScenicPromptSimpleViewComponent(facade, asset, iconAsset)
{
    protected override void OnLoadComplete()
    {
        Window.GetProcessor<IScenicPromptDefinitionsProcessor>().SetDefinitions([definition]);
        base.OnLoadComplete();
    }
}
