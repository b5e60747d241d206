/*
 * On start, has the ClipPlayer below it, even an inactive one, exchange the two materials; without
 * one, nothing happens.
 */
namespace Vorn.Scenic;

/// <summary>Dresses a figure in other clothes.</summary>
public sealed class BonemotionAutoSwapMaterial : SceneScript
{
    public Material OriginalMaterial = null!, SwapMaterial = null!;

    protected override void OnStart() => Object.GetBelow<ClipPlayer>(inactive: true)?.SwapMaterial(OriginalMaterial, SwapMaterial);
}
