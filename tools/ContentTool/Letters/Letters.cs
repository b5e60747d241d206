namespace ContentTool;

internal static class Letters
{
    /// <summary>What the game's languages need: every font must have these.</summary>
    public const string Needed = """
        ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789 .,:;!?'"()+-*/=%&#@[]
        ÄÖÜẞäöüß ÀÂÆÇÉÈÊËÎÏÔŒÙÛŸàâæçéèêëîïôœùûÿ ÌÒìò ÁÍÑÓÚáíñóú¡¿
        АБВГДЕЁЖЗИЙКЛМНОПРСТУФХЦЧШЩЪЫЬЭЮЯабвгдеёжзийклмнопрстуфхцчшщъыьэюя «»„“”’–—…×№€
        """;

    /// <summary>Beyond that, most of what players write: all of Latin and Cyrillic that the fonts have.</summary>
    public static IEnumerable<int> Drawn =>
        Enumerable.Range(0x20, 0x160).Concat(Enumerable.Range(0x400, 0x60)).Concat(Enumerable.Range(0x2010, 0x20))
            .Concat(Needed.Select(letter => (int)letter))
            .Where(letter => letter >= ' ' && letter is < 0x7F or > 0x9F).Distinct().Order();
}
