using System.Globalization;
using System.Text;
using Common.I18n;

namespace Vorn.Model;

/// <summary>
/// Reads catalogues: a version, then for each tag its text and maybe a second form for many. Only the invariant catalogue
/// also tells which tag follows, as in a dialogue.
/// </summary>
public sealed class I18nBinaryLoader : II18nResourceSetLoader
{
    private const int Version = 1;

    private readonly Dictionary<CultureInfo, byte[]> locales = [];
    private readonly Dictionary<string, string> followTags = [];

    public string Name { get; set; } = "";

    /// <param name="locale">Such as "de-DE", or "invariant" for the texts of all who have none of their own.</param>
    public void AddLocale(string locale, byte[] bytes) =>
        locales.Add(locale == "invariant" ? CultureInfo.InvariantCulture : CultureInfo.GetCultureInfo(locale), bytes);

    /// <exception cref="InvalidDataException">The catalogue is damaged.</exception>
    public II18nResourceSet GetResourceSetFor(CultureInfo culture)
    {
        var resourceSet = new I18nBinaryResourceSet(culture);
        if (!locales.TryGetValue(culture, out byte[]? bytes) || bytes.Length == 0)
            return resourceSet;

        try
        {
            Read(new BinaryReader(new MemoryStream(bytes)), resourceSet, culture.Equals(CultureInfo.InvariantCulture));
        }
        catch (Exception failure) when (failure is EndOfStreamException or ArgumentException)
        {
            throw new InvalidDataException($"The texts of \"{culture.Name}\" are damaged: {failure.Message}", failure);
        }

        return resourceSet;
    }

    public IReadOnlyDictionary<string, string> GetFollowTags()
    {
        if (followTags.Count == 0)
            GetResourceSetFor(CultureInfo.InvariantCulture);
        return followTags;
    }

    private void Read(BinaryReader reader, I18nBinaryResourceSet resourceSet, bool isInvariant)
    {
        if (reader.ReadInt32() != Version)
            return;

        while (reader.BaseStream.Position < reader.BaseStream.Length)
        {
            string tag = ReadText(reader, reader.ReadInt32());
            if (isInvariant && reader.ReadInt32() is > 0 and var followLength)
                followTags[tag] = ReadText(reader, followLength);
            string text = ReadText(reader, reader.ReadInt32());
            int manyLength = reader.ReadInt32();
            resourceSet.Add(tag, manyLength < 0 ? [text] : [text, ReadText(reader, manyLength)]);
        }
    }

    private static string ReadText(BinaryReader reader, int length)
    {
        // Checked first: a damaged length must not claim the whole memory.
        if (length > reader.BaseStream.Length - reader.BaseStream.Position)
            throw new EndOfStreamException();
        return Encoding.UTF8.GetString(reader.ReadBytes(length));
    }

    private sealed class I18nBinaryResourceSet(CultureInfo culture) : I18nResourceSetBase(culture)
    {
        private readonly Dictionary<string, string[]> mapping = [];

        public void Add(string tag, string[] forms) => mapping.Add(tag, forms);

        public override IReadOnlyList<string>? GetTranslations(string tag, bool ignoreCase) => mapping.GetValueOrDefault(tag);

        public override string? GetFollowTag(string tag, bool ignoreCase) => null;
    }
}
