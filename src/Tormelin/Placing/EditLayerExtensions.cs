namespace Tormelin;

internal static class EditLayerExtensions
{
    /// <summary>Hangs one of the edit layers of <see cref="WindowLayers"/> under its anchor, or takes it off.</summary>
    public static void SetMode(this ScenicWindowElement layer, bool isOn)
    {
        if (!isOn)
            layer.Manager.Detach(layer);
        else if (layer.Parent == null)
            layer.Manager.Attach(layer, layer.Name + "_anchor");
    }
}
