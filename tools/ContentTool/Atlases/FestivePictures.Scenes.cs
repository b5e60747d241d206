using Thing = (string Sprite, float X, float Y, float Size);

namespace ContentTool;

/// <remarks>Signs hang before the upper corners, and offers stand below 500, from the middle outwards.</remarks>
internal static partial class FestivePictures
{
    private static readonly uint[] Day = [0xFF3FA0E6, 0xFF8FD3F6, 0xFFE6F2FB];

    private static Thing[] Clouds => [("cloud_2", 430, 150, 0.5f), ("cloud_1", 1010, 130, 0.45f), ("cloud_1", 90, 210, 0.3f)];

    private static Thing[] Flowers =>
    [
        ("plant-poppies", 60, 790, 1), ("plant-daisies", 190, 800, 0.9f), ("plant-buttercups", 420, 780, 0.8f),
        ("plant-daisies", 1010, 790, 0.8f), ("plant-bluebells", 1230, 800, 0.9f), ("bush-pink", 1370, 790, 1.1f),
        ("plant-buttercups", 760, 640, 0.7f), ("plant-daisies", 610, 700, 0.7f),
    ];

    private static Thing[] Forest =>
    [
        .. Enumerable.Range(0, 8).SelectMany(i => new Thing[]
        {
            ($"tree0{1 + (i * 2 % 3)}_level1", i * 62, 322 + (i % 2 * 16), 0.62f - (i * 0.03f)),
            ($"tree0{3 - (i % 3)}_level1", Width - (i * 62), 322 + (i % 2 * 16), 0.62f - (i * 0.03f)),
        }),
    ];

    private static Scene[] Scenes =>
    [
        new("summer", Day, Ground: "ground-grass")
        {
            Sun = (800, 125),
            Far = [.. Clouds, ("islet-palms", 330, 262, 0.3f), ("boat", 1060, 268, 0.36f), ("whale", 560, 270, 0.3f)],
            Near =
            [
                ("tree-palm", 50, 400, 0.8f), ("tree-palm", 1370, 390, 0.8f), ("hammock01_level1", 1170, 365, 0.58f),
                ("sunsail01_level1", 390, 360, 0.55f), ("beachhut01_level1", 720, 385, 0.82f), ("slide01_level1", 190, 440, 0.66f),
                ("icecart01_level1", 985, 440, 0.66f), ("pool01_level1", 480, 470, 0.62f), ("kites01_level1", 1270, 480, 0.6f),
                ("character_summer_joy_1", 610, 480, 0.75f), ("girl_joy_2", 860, 488, 0.75f), ("picnic01_level1", 250, 680, 0.8f),
                ("beachhut01_level1", 1170, 690, 0.8f), .. Flowers,
            ],
        },
        new("lanterns", [0xFF1B1A56, 0xFF47348F, 0xFFC76A9A], Ground: "ground-grass")
        {
            Tint = 0xFF7478E8,
            Sun = (930, 135),
            HasLanterns = true,
            Far = [("islet-beacon", 560, 266, 0.26f)],
            Near =
            [
                .. Forest, ("inn01_level2", 400, 420, 0.55f), ("cottage01_level2", 1010, 410, 0.62f),
                ("lanterntree01_level1", 150, 530, 0.85f), ("lantern_arch01_level1", 705, 465, 1.1f),
                ("landmark_washing_level1", 1250, 470, 0.8f), ("whisper_hedge01_level1", 1140, 670, 0.95f),
                ("ghost01_walk_front_1", 530, 500, 1.05f), ("ghost01_turned_walk_front_3", 905, 490, 0.95f),
                ("lamp01_level1", 400, 680, 1.1f), ("pumpkinbed01_level1", 230, 700, 0.8f), .. Flowers,
            ],
            Lights =
            [
                (705, 360, 260), (150, 360, 230), (1140, 640, 200), (410, 570, 170), (400, 370, 130), (1010, 370, 120), (530, 440, 110),
                (905, 440, 110),
            ],
        },
        new("snow", [0xFF7FA6DE, 0xFFC3D8F3, 0xFFFCE9EE], Ground: null)
        {
            Far = [.. Clouds, ("mist-1", 480, 275, 0.6f), ("mist-2", 930, 280, 0.6f)],
            Near =
            [
                .. Forest.Select(tree => tree with { Sprite = "tree03_level1" }), ("castle01_level4", 705, 465, 0.48f),
                ("cottage01_level2", 330, 490, 0.68f), ("bakery01_level2", 1090, 490, 0.68f), ("tree03_level1", 90, 640, 1.05f),
                ("tree03_level1", 1330, 660, 1.1f), ("tree-pine-small", 210, 730, 1), ("lamp01_level1", 520, 610, 0.95f),
                ("girl_joy_2", 650, 640, 0.95f), ("boy_joy_1", 790, 650, 0.95f), ("bench01_level1", 960, 640, 0.9f),
                ("tree-pine-small", 1200, 730, 0.9f), ("rock01_level1", 370, 670, 0.8f),
            ],
        },
        new("lighthouse", [0xFF33408F, 0xFFC970A4, 0xFFFFC98A], Ground: "ground-grass")
        {
            Tint = 0xFFFFDDD0,
            Shore = 590,
            Sun = (420, 235),
            Far =
            [
                ("cloud_1", 1080, 190, 0.4f), ("islet-rocks", 180, 310, 0.34f), ("islet-arch", 1240, 330, 0.45f),
                ("islet-pines", 860, 400, 0.6f), ("giant_tower01_level5", 715, 455, 0.5f), ("islet-rocks", 830, 500, 0.45f),
                ("boat", 420, 440, 0.62f), ("buoy", 1110, 520, 0.6f),
            ],
            Near =
            [
                ("tree03_level1", 50, 680, 1), ("tree01_level1", 1350, 690, 1), ("giant_tower01_level1", 260, 690, 0.42f),
                ("bench01_level1", 1130, 680, 0.9f), ("girl_joy_2", 900, 665, 0.95f), ("fisher_idle_0", 560, 665, 0.95f), .. Flowers,
            ],
            Lights = [(715, 190, 130)],
            HasBeams = true,
        },
        new("basket", Day, Ground: "ground-grass")
        {
            Far = Clouds,
            Near =
            [
                .. Forest, ("rowhouse01_level2", 400, 400, 0.58f), ("gardenhouse01_level2", 1040, 400, 0.58f),
                ("longtable01_level1", 715, 440, 0.72f), ("tree-apple", 110, 530, 0.95f), ("maypole01_level1", 1280, 540, 0.75f),
                ("grandmother_joy_1", 480, 525, 0.9f), ("baker_joy_2", 310, 570, 0.95f), ("farmer_joy_1", 970, 530, 0.9f),
                ("girl_joy_2", 1100, 620, 0.95f), ("henyard01_level1", 200, 720, 0.55f), ("flowers01_level1", 1200, 720, 0.9f), .. Flowers,
            ],
        },
        new("coins", [0xFF4FA8E8, 0xFFBFE3F2, 0xFFFFE9A8], Ground: "ground-grass")
        {
            Sun = (705, 220),
            Far = Clouds,
            Near =
            [
                .. Forest, ("merchant_house01_level2", 705, 440, 0.62f), ("clockhouse01_level2", 360, 450, 0.58f),
                ("inn01_level2", 1070, 450, 0.56f), ("fountain01_level1", 200, 680, 0.85f), ("lady_joy_1", 530, 540, 0.95f),
                ("citizen_joy_2", 880, 540, 0.95f), ("boxtreasure01_level1", 1110, 720, 0.95f), ("donkey01_level1", 1280, 640, 0.8f),
                .. Flowers,
            ],
            Rain = "coin",
        },
        new("gems", [0xFF5B4FC4, 0xFFC592E6, 0xFFFFD6E6], Ground: "ground-moss")
        {
            Far = Clouds,
            Near =
            [
                .. Forest, ("oregallery01_level3", 705, 420, 0.78f), ("glasstree01_level1", 330, 490, 0.85f),
                ("star_tower01_level2", 1090, 470, 0.55f), ("pearlshell01_level1", 200, 690, 0.9f),
                ("boxtreasure01_level1", 520, 520, 0.75f), ("boy_joy_1", 930, 530, 0.95f), ("shroom01_level1", 1100, 730, 1),
                ("glasstree01_level1", 1280, 680, 0.8f), .. Flowers,
            ],
            Rain = "gem",
        },
        new("sunday", Day, Ground: "ground-grass")
        {
            Far = Clouds,
            Near =
            [
                .. Forest, ("landmark_teapot_level1", 715, 450, 0.95f), ("cottage01_level2", 370, 420, 0.6f),
                ("hammock01_level1", 1060, 500, 0.8f), ("tree-apple", 1310, 540, 0.95f), ("lilypond01_level1", 230, 640, 0.9f),
                ("bench01_level1", 480, 590, 0.9f), ("fisher_idle_0", 370, 640, 0.9f), ("flowers01_level1", 1130, 690, 1), .. Flowers,
            ],
        },
        new("picnic", Day, Ground: "ground-grass")
        {
            Far = [.. Clouds, ("boat", 620, 272, 0.34f)],
            Near =
            [
                .. Forest, ("cottage01_level3", 1030, 400, 0.56f), ("tree-apple", 400, 430, 0.85f), ("picnic01_level1", 715, 410, 0.95f),
                ("kites01_level1", 150, 520, 0.7f), ("girl_joy_2", 500, 530, 0.9f), ("grandfather_joy_1", 930, 520, 0.9f),
                ("lilypond01_level1", 1190, 650, 0.9f), ("flowers01_level1", 300, 690, 1), ("tree-apple", 1350, 520, 0.85f), .. Flowers,
            ],
        },
    ];
}
