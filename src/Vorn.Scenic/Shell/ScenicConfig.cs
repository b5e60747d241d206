using Common.Math;

namespace Vorn.Scenic;

/// <summary>What the view knows about the screen and the machine.</summary>
public static class ScenicConfig
{
    // Pictures of this quality have as many pixels as a screen of 480 x 320.
    internal const int QualityStep = 40;

    public enum SystemPerformanceType
    {
        VerySlow = 0,
        Slow = 1,
        Medium = 2,
        Fast = 3,
    }

    /// <summary>From tiles to the world.</summary>
    public static IsometricTransformation IsometricTransform { get; } = new(2, 1);

    public static SystemPerformanceType SystemPerformance { get; } = Environment.ProcessorCount switch
    {
        < 2 => SystemPerformanceType.Slow,
        2 => SystemPerformanceType.Medium,
        _ => SystemPerformanceType.Fast,
    };

    /// <summary>The qualities that the content has, the coarsest first.</summary>
    public static IReadOnlyList<int> QualitySettings { get; set; } = [160];

    /// <summary>Half the height of what the camera of the user interface shows.</summary>
    public static float GetOrtographicSize() => 1 / UiRoot.PixelsPerUnit;

    /// <summary>Pixels for each unit of the user interface, as far as the finest pictures have them.</summary>
    public static float GetScreenQualitySize() => Math.Min(UiRoot.PixelsPerUnit, (float)QualitySettings[^1] / QualityStep);

    /// <summary>The coarsest quality that is sharp on this screen.</summary>
    public static int GetGraphicQuality()
    {
        int wanted = Math.Clamp((int)(GetScreenQualitySize() * QualityStep), QualitySettings[0], QualitySettings[^1]);
        return QualitySettings.First(quality => quality >= wanted);
    }

    public static string GetGraphicQualitySuffix() => $"@{GetGraphicQuality()}x";

    /// <summary>The diagonal of the window.</summary>
    public static float GetPhysicalSizeInInch() =>
        float.Hypot(DisplayMetrics.WidthPixels, DisplayMetrics.HeightPixels) / Screen.Dpi;

    /// <summary>The screen as a phone describes it. A desktop tells only the window's size and one density.</summary>
    public static class DisplayMetrics
    {
        public static int WidthPixels => Screen.Width;

        public static int HeightPixels => Screen.Height;

        public static int DensityDPI => (int)Screen.Dpi;

        public static float Density => 0;

        public static float ScaledDensity => 0;

        public static float XDPI => 0;

        public static float YDPI => 0;
    }
}
