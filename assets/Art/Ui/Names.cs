/*
 * Spreads the pictures of a catalogue over the names by which the game may ask for them. Of takes
 * the catalogue, has NamesOf give each key its own name plus the further names from the Further
 * table, and then adds a _small twin for each name that starts with category_. The builder
 * functions are passed on without being run, so a picture with three names is still one function.
 * A key of Further that the catalogue lacks adds nothing and raises no error.
 */
namespace UiArt;

/// <summary>The game asks for pictures by the names of definitions, prompts and tabs. Several of them may share a picture.</summary>
internal static class Names
{
    /// <summary>Each picture with its further names.</summary>
    private static readonly Dictionary<string, string> Further = new()
    {
        ["coin"] = "softcurrency",
        ["gem"] = "hardcurrency",
        ["star"] = "xp",
        ["wood"] = "materialresource icon_board01",
        ["apple"] = "icon_apples01",
        ["iron"] = "icon_bar_iron01",
        ["bell"] = "icon_bell01",
        ["hand"] = "workforce",
        ["moss_hand"] = "workforce_goblin",
        ["smile"] = "scorequotient citizen_score_happy",
        ["content"] = "citizen_score_satisfied",
        ["sad"] = "citizen_score_sad",
        ["scared"] = "citizen_score_scared",
        ["folk"] = "meter_worldlevel",
        ["bolt"] = "boost_points",
        ["harvest_all"] = "harvest_weekend",
        ["finish_now"] = "support_finish_all support_finish_long",
        ["newspaper"] = "newspaper_read",
        ["hammer"] = "breakdowns",
        ["wheel"] = "wheel_meter wheel_meter_bought",
        ["shop"] = "stall_counter",
        ["errands"] = "errand_counter",
        ["video"] = "clip_counter cinema_open intermissions",
        ["chat"] = "wish_counter",
        ["gift"] = "bundle_mark",
        ["move"] = "move_tool_used",
        ["welcome_basket"] = "welcome_basket_taken",
        ["picnic_bundle"] = "picnic_bundle_taken",
        ["basket_neighbours"] = "certificates_package01",
        ["castle"] = "small_icon",
        ["build"] = "category_homes",
        ["anvil"] = "category_workshops",
        ["flowerpot"] = "category_decorations",
        ["lighthouse"] = "lighthouse01",
        ["land_certificate"] = "category_good_certificates",
        ["joy"] = "category_shared_joy",
        ["inventory"] = "inventory_tileobjects",
        ["well"] = "wishing_well",
        ["quest_rosalba"] = "rosalba customer_rosalba",
        ["quest_bertolin"] = "bertolin customer_bertolin",
        ["quest_tilda"] = "customer_tilda",
        ["quest_ottokar"] = "customer_ottokar",
        ["quest_sidonia"] = "customer_sidonia",
        ["quest_benno"] = "customer_benno",
        ["quest_celestin"] = "customer_celestin",
        ["quest_nimbo"] = "nimbo",
        ["glyph-check"] = "icon_checked04",
        ["glyph-close"] = "icon_close04",
    };

    /// <summary>All pictures of a catalogue under all their names.</summary>
    public static Dictionary<string, Func<Figure>> Of(Dictionary<string, Func<Figure>> catalogue)
    {
        // ToDictionary throws on a repeated key, so a further name must not equal another
        // picture's key or stand twice in the table. With build in the catalogue this step gives
        // build and category_homes, and the next one adds category_homes_small.
        var named = catalogue.SelectMany(picture => NamesOf(picture.Key).Select(name => KeyValuePair.Create(name, picture.Value))).ToDictionary();
        // A tab of the shop asks for a small one; at this size both look alike.
        return named.Concat(named.Where(picture => picture.Key.StartsWith("category_", StringComparison.Ordinal)).Select(tab => KeyValuePair.Create($"{tab.Key}_small", tab.Value)))
            .ToDictionary();
    }

    /// <summary>
    /// The picture's own name comes first, then the words of its entry, split at blanks: smile
    /// gives smile, scorequotient and citizen_score_happy. A picture without an entry keeps only
    /// its own name, because RemoveEmptyEntries lets no blank name through.
    /// </summary>
    private static IEnumerable<string> NamesOf(string picture) => Further.GetValueOrDefault(picture, "").Split(' ', StringSplitOptions.RemoveEmptyEntries).Prepend(picture);
}
