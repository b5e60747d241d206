/*
 * Builds portraits of characters and offers them by picture name. All joins the two tables,
 * decides which moods a character gets and pairs each name with a function that builds the figure
 * only when it is called. Of the helpers, Shoulders begins a figure, Head adds the face and has
 * Eyes and Mouth show the mood, and Curls adds hair. Later shapes lie over earlier ones, so the
 * order of the calls decides what stays visible.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>Everybody who speaks, in three moods: "quest_tilda" as she greets you, "quest_tilda_joy" and "quest_tilda_wonder".</summary>
internal static partial class People
{
    /// <summary>
    /// A key in this table gets all the moods, because All looks it up here: quest_nico yields
    /// three pictures. Moving an entry to Guests would drop its _joy and _wonder names.
    /// </summary>
    private static readonly Dictionary<string, Func<Mood, Figure>> Speakers = new()
    {
        ["quest_rosalba"] = Rosalba,
        ["quest_bertolin"] = Bertolin,
        ["quest_tilda"] = Tilda,
        ["quest_ottokar"] = Ottokar,
        ["quest_zanetta"] = Zanetta,
        ["quest_sidonia"] = Sidonia,
        ["quest_nico"] = Nico,
        ["quest_benno"] = Benno,
        ["quest_celestin"] = Celestin,
        ["quest_ulma"] = Ulma,
        ["quest_rufo"] = Rufo,
        ["quest_nimbo"] = Nimbo,
    };

    /// <summary>
    /// All calls these with Mood.Calm alone and adds no suffix, so gundo stays one picture.
    /// </summary>
    private static readonly Dictionary<string, Func<Mood, Figure>> Guests = new()
    {
        ["customer_grandma"] = Grandma,
        ["offer_market_place_cream01"] = BellaPanna,
        ["merchant_jory"] = Jory,
        ["merchant_marta"] = Marta,
        ["merchant_twins"] = Twins,
        ["merchant_limone"] = Limone,
        ["merchant_ondina"] = Ondina,
        ["merchant_olga"] = Olga,
        ["merchant_pip"] = Pip,
        ["gundo"] = Gundo,
    };

    /// <summary>
    /// The query runs anew for each enumeration, and each function keeps its own person and mood.
    /// </summary>
    public static IEnumerable<KeyValuePair<string, Func<Figure>>> All =>
        from person in Speakers.Concat(Guests)
        from mood in Speakers.ContainsKey(person.Key) ? Enum.GetValues<Mood>() : [Mood.Calm]
        select KeyValuePair.Create<string, Func<Figure>>(mood == Mood.Calm ? person.Key : $"{person.Key}_{mood.ToString().ToLowerInvariant()}", () => person.Value(mood));

    /// <summary>
    /// The names of the members become suffixes in lower case, so renaming Joy would rename
    /// pictures. A new member would add pictures, with the calm face until Eyes and Mouth get a
    /// case for it.
    /// </summary>
    private enum Mood { Calm, Joy, Wonder }

    /// <summary>
    /// The top at y 98 is higher than the chin of Head at 107, so a head added afterwards overlaps
    /// the neckline.
    /// </summary>
    private static Figure Shoulders(SKColor cloth) => new Figure().Solid("M8 132C8 108 30 98 64 98C98 98 120 108 120 132Z", cloth, 6);

    /// <summary>A head with ears, cheeks and all that shows the mood.</summary>
    private static Figure Head(this Figure body, Mood mood, SKColor skin, SKColor brows, float width = 32) => body
        .Solid(Circle(64 - width, 72, 8), skin, 3).Solid(Circle(64 + width, 72, 8), skin, 3)
        .Solid(FormattableString.Invariant($"M{64 - width} 56C{64 - width} 32 {64 + width} 32 {64 + width} 56V74C{64 + width} 95 81 107 64 107C47 107 {64 - width} 95 {64 - width} 74Z"), skin, 7)
        .Mark(Circle(42, 84, 8), Red.Fade(.28f), 2).Mark(Circle(86, 84, 8), Red.Fade(.28f), 2)
        .Line("M61 80Q64 84 67 80", 2.5f, skin.Dark(.45f)).Eyes(mood, brows).Mouth(mood);

    /// <summary>
    /// The eyes sit at x 50 and 78, 14 to each side of the middle at 64, whatever width Head was
    /// given. Whites, pupils and glints must keep this order, or the pupils vanish.
    /// </summary>
    private static Figure Eyes(this Figure face, Mood mood, SKColor brows) => mood switch
    {
        Mood.Joy => face.Line("M43 73Q50 63 57 73M71 73Q78 63 85 73", 4.2f, Ink).Line("M41 59Q49 51 57 56M71 56Q79 51 87 59", 3.4f, brows),
        Mood.Wonder => face.Mark(Oval(50, 71, 7, 8.5f), White).Mark(Oval(78, 71, 7, 8.5f), White).Mark(Oval(50, 71, 4.8f, 6), Ink)
            .Mark(Oval(78, 71, 4.8f, 6), Ink).Mark(Circle(51.5f, 68.5f, 1.8f), White).Mark(Circle(79.5f, 68.5f, 1.8f), White)
            .Line("M41 56Q49 47 57 52M71 52Q79 47 87 56", 3.4f, brows),
        _ => face.Mark(Oval(50, 71, 5.2f, 7), Ink).Mark(Oval(78, 71, 5.2f, 7), Ink).Mark(Circle(52, 68.5f, 2.1f), White)
            .Mark(Circle(80, 68.5f, 2.1f), White).Line("M42 59Q49 54 57 58M71 58Q79 54 86 59", 3.2f, brows),
    };

    /// <summary>
    /// The joyful mouth is layered: dark opening, then tongue, then teeth.
    /// </summary>
    private static Figure Mouth(this Figure face, Mood mood) => mood switch
    {
        Mood.Joy => face.Mark(Svg("M47 87Q64 92 81 87Q78 104 64 104Q50 104 47 87Z"), Red.Dark(.3f)).Mark(Oval(64, 101, 8, 5), Pink).Mark(Svg("M48 86Q64 91 80 86L78 92Q64 96 50 92Z"), White),
        Mood.Wonder => face.Mark(Oval(64, 94, 5, 6.5f), Red.Dark(.3f)),
        _ => face.Line("M52 90Q64 99 76 90", 3.4f, Red.Dark(.35f)),
    };

    /// <summary>Curls at the points x, y, x, y, …</summary>
    private static Figure Curls(this Figure head, SKColor hair, params ReadOnlySpan<float> xy)
    {
        // Reads two numbers for each curl, so an odd count fails at xy[i + 1] and an empty list
        // adds nothing. A curl at 40, 30 gets its lighter arc from 36, 31.
        for (int i = 0; i < xy.Length; i += 2) head.Solid(Circle(xy[i], xy[i + 1], 8.5f), hair, 4)
            .Line(FormattableString.Invariant($"M{xy[i] - 4} {xy[i + 1] + 1}a4 4 0 1 1 4 4"), 1.6f, hair.Light(.3f));
        // The loop ignores what Solid and Line return, so the curls are in head itself.
        return head;
    }
}
