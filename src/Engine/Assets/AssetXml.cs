using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>XML files of the content, whose faults are told with file and line.</summary>
internal static class AssetXml
{
    public static XElement Load(string path)
    {
        try
        {
            // Given the path, it would take "%20" in the name of a folder for a blank.
            using var file = File.OpenRead(path);
            return XDocument.Load(file, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException failure)
        {
            throw new AssetException($"{NameOf(path)}:{failure.LineNumber}: {failure.Message}", failure);
        }
    }

    /// <summary>The file as its authors know it: "UI/parts/button.xml".</summary>
    public static string NameOf(string path)
    {
        string inContent = Path.GetRelativePath(Assets.Root, path).Replace('\\', '/');
        return inContent[(inContent.IndexOf('/') + 1)..];
    }

    /// <exception cref="FormatException">It has no such attribute.</exception>
    public static string Text(this XElement element, string attribute) =>
        element.Attribute(attribute)?.Value ?? throw new FormatException($"<{element.Name.LocalName}> needs \"{attribute}\"");

    /// <exception cref="FormatException">The attribute is no number.</exception>
    public static float? Number(this XElement element, string attribute) =>
        element.Attribute(attribute) is { } found ? TextValue.Number(found.Value) : null;

    /// <summary>Sets the fields that the element's attributes name.</summary>
    public static T Fill<T>(this XElement element, string file, T target) where T : class
    {
        foreach (var attribute in element.Attributes())
        {
            try
            {
                var field = Field.Of(typeof(T), attribute.Name.LocalName);
                field.Set(target, TextValue.Read(field.Type, attribute.Value, Assets.Resolve));
            }
            catch (Exception failure) when (failure is FormatException or AssetException)
            {
                throw new AssetException($"{file}:{element.Line()}: {attribute.Name.LocalName}: {failure.Message}", failure);
            }
        }

        return target;
    }

    public static int Line(this XElement element) => ((IXmlLineInfo)element).LineNumber;
}
