namespace Vorn.Scenic;

/// <summary>Holds the camera that shows the playfield.</summary>
public sealed class ScenicCameraManager(ScenicCamera mainCamera)
{
    public ScenicCamera MainCamera => mainCamera;

    /// <param name="layer">The name of a group of objects that the camera shows or leaves out.</param>
    public void EnableLayer(string layer, bool enable)
    {
        int bit = Layers.Bit(Layers.Number(layer));
        mainCamera.CullingMask = enable ? mainCamera.CullingMask | bit : mainCamera.CullingMask & ~bit;
    }
}
