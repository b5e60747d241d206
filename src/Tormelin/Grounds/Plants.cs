using System.Numerics;

namespace Tormelin;

/// <summary>Stands pictures on the ground, and knows by their names how they take the wind.</summary>
internal static class Plants
{
    private const float CropWaves = 0.045f;

    /// <summary>By the beginning of a picture's name; the first that fits counts.</summary>
    private static readonly (string Name, float Sway)[] Sways =
    [
        ("tree03", 0.022f), ("tree-pine", 0.026f), ("tree-palm", 0.05f), ("tree", 0.036f), ("bush", 0.04f),
        ("plant-", 0.11f), ("grass", 0.14f), ("hedge", 0.045f), ("whisper_hedge", 0.03f), ("bramble", 0.03f), ("flowers", 0.04f),
        ("scarecrow", 0.03f), ("rosearch", 0.016f), ("lanterntree", 0.014f), ("glasstree", 0.012f), ("landmark_hat_tree", 0.018f),
        ("landmark_guest_book", 0.02f), ("landmark_washing", 0.014f), ("landmark_oak", 0.008f),
    ];

    private static readonly string[] Crops =
        ["farm01_ready", "farm01_growing", "carrotbed", "flaxbed", "sunflowerbed", "lavenderbed", "strawberrybed"];

    /// <param name="hasShadow">If one was rendered for it.</param>
    public static SpriteRenderer Add(string picture, Vector3 at, SceneObject parent, float size = 1, bool hasShadow = true)
    {
        var plant = new SceneObject(picture, parent);
        (plant.Transform.LocalPosition, plant.Transform.LocalScale) = (at, new Vector3(size));
        var body = plant.Add<SpriteRenderer>();
        body.Sprite = picture;
        CatchWind(body);
        if (hasShadow && UiSkin.Find(picture, "shadows") is not null)
        {
            var shadow = plant.Add<SpriteRenderer>();
            (shadow.Atlas, shadow.Queue, shadow.Sprite) = ("shadows", GroundQueue.Shadow, picture);
        }

        return body;
    }

    /// <summary>A soft oval of colour that lies flat.</summary>
    public static void AddSpot(Vector3 at, SceneObject parent, float width, int queue, Color32 color)
    {
        var spot = Add("soft-spot", at, parent, width);
        (spot.Queue, spot.Color) = (queue, color);
    }

    /// <summary>Trees sway and crops wave; all else is left as it is.</summary>
    public static void CatchWind(SpriteRenderer part)
    {
        if (part.Queue != Material.DefaultQueue)
            return;
        if (Array.Find(Sways, kind => part.Sprite.StartsWith(kind.Name, StringComparison.Ordinal)) is { Sway: > 0 } plant)
            part.Sway = plant.Sway;
        else if (Array.Exists(Crops, crop => part.Sprite.StartsWith(crop, StringComparison.Ordinal)))
            part.Waves = CropWaves;
    }
}
