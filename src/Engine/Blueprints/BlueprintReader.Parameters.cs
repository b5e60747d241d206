using System.Runtime.CompilerServices;
using System.Xml.Linq;

namespace Engine;

/// <remarks>
/// A part names its parameters with &lt;param name="text" sets="label#WidgetLabel.I18nTag"/&gt;, and a &lt;use&gt; of it takes
/// them as attributes. So no window needs to know the insides of its parts.
/// </remarks>
internal sealed partial class BlueprintReader
{
    private static readonly string[] PlaceAttributes = ["name", "layer", "active", "at", "turn", "scale"];
    private static readonly ConditionalWeakTable<SceneObject, List<Parameter>> ParametersByBlueprint = [];

    // Of this file, with those of the part that its root uses.
    private readonly List<Parameter> parameters = [];

    private static List<Parameter> ParametersOf(SceneObject blueprint) => ParametersByBlueprint.GetOrCreateValue(blueprint);

    private void ReadParameter(SceneObject item, XElement element)
    {
        string name = element.Text("name");
        if (item != root)
            throw new FormatException("a <param> belongs to the root of its file");
        if (PlaceAttributes.Contains(name))
            throw new FormatException($"every object has a \"{name}\" already");

        foreach (string target in element.Text("sets").Split(',', StringSplitOptions.TrimEntries))
        {
            if (target.Split('.') is not [var place, var field])
                throw new FormatException($"\"{target}\" is neither path#Component.Field nor path.attribute");

            var (path, type) = place.Split('#') is [var before, var after] ? (before, ComponentTypes.Find(after)) : (place, null);
            if (type != null)
                Field.Of(type, field);
            else if (!PlaceAttributes.Contains(field))
                throw new FormatException($"an object has no \"{field}\"");
            links.Add(() => Attempt(element, () => BlueprintPath.Find(root, path, typeof(SceneObject))));
            parameters.Add(new Parameter(name, path, type, field, element.Attribute("as")?.Value ?? "*"));
        }
    }

    /// <summary>A component that the parameter names is added where the part lacks it.</summary>
    private void SetArgument(SceneObject item, XElement element, XAttribute argument, List<Parameter> offered)
    {
        string name = argument.Name.LocalName;
        if (!offered.Exists(parameter => parameter.Name == name))
        {
            var known = offered.Select(parameter => parameter.Name).Distinct().Concat(PlaceAttributes);
            throw new FormatException($"an object has no \"{name}\"; it has {string.Join(", ", known)}");
        }
        foreach (var (_, path, type, field, pattern) in offered.Where(parameter => parameter.Name == name))
        {
            var target = (SceneObject)BlueprintPath.Find(item, path, typeof(SceneObject));
            string value = pattern.Replace("*", argument.Value, StringComparison.Ordinal);
            if (type == null)
            {
                SetPlace(target, field, value);
            }
            else
            {
                SetField(element, target.Components.FirstOrDefault(type.IsInstanceOfType) ?? target.Add(type),
                    new XAttribute(field, value));
            }
        }
    }

    /// <param name="Component">None for an attribute of the object itself.</param>
    /// <param name="Pattern">What is set; "*" stands for the value that is given.</param>
    private sealed record Parameter(string Name, string Path, Type? Component, string Field, string Pattern);
}
