/*
 * Describes the device the game runs on: system, processor, graphics, memory and model. Extras
 * takes further named texts that have no field here.
 */
namespace Vorn.Model;

public sealed class AnalyticsDeviceData : IRequestData
{
    [Property("os")] public string? OperatingSystem;
    [Property("cput")] public string? CpuType;
    [Property("cpuc")] public int CpuCount;
    [Property("gfx")] public string? Graphics;
    [Property("mem")] public int Memory;
    [Property("mod")] public string? Model;
    [Property("ext")] public Dictionary<string, string>? Extras;

    public string Uri => "/devices/update";
}
