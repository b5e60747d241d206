using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>Builds the dormant tree of one file. All its faults are gathered and reported together.</summary>
internal sealed partial class BlueprintReader(string alias)
{
    // A blueprint that uses itself, however far down, would never end.
    private static readonly Stack<string> Open = [];

    private readonly List<string> faults = [];
    private readonly List<Action> links = [];
    private SceneObject root = null!;

    public SceneObject Read(XElement element)
    {
        if (Open.Contains(alias, StringComparer.OrdinalIgnoreCase))
            throw new AssetException($"{alias}.xml: uses itself by way of {string.Join(", ", Open)}.");
        Open.Push(alias);
        try
        {
            if (element.Attribute("name") == null)
                element.SetAttributeValue("name", alias[(alias.LastIndexOf('/') + 1)..]);
            var holder = new SceneObject("", null, dormant: true);
            Attempt(element, () => ReadTree(element, holder));
            foreach (var link in links)
                link();
        }
        finally
        {
            Open.Pop();
        }
        if (faults.Count > 0)
            throw new AssetException(string.Join(Environment.NewLine, faults));
        root.Transform.Leave();
        ParametersOf(root).AddRange(parameters);
        return root;
    }

    private void ReadTree(XElement element, SceneObject parent)
    {
        var part = element.Name.LocalName switch
        {
            "object" => null,
            "use" => Assets.Get<SceneObject>(element.Text("blueprint")),
            var other => throw new FormatException($"<{other}> is no object; <object>, <use>, <set> and <param> are known"),
        };
        var item = part?.Clone(parent) ?? new SceneObject("", parent);
        var offered = part == null ? [] : ParametersOf(part);
        root ??= item;
        if (item == root)
            parameters.AddRange(offered);
        Fill(item, element, known: "blueprint", offered);
    }

    private void Fill(SceneObject item, XElement element, string known, List<Parameter> offered)
    {
        foreach (var attribute in element.Attributes())
        {
            if (PlaceAttributes.Contains(attribute.Name.LocalName))
                Attempt(element, () => SetPlace(item, attribute.Name.LocalName, attribute.Value));
            else if (attribute.Name.LocalName != known)
                Attempt(element, () => SetArgument(item, element, attribute, offered));
        }

        foreach (var child in element.Elements())
        {
            Attempt(child, () =>
            {
                if (char.IsUpper(child.Name.LocalName[0]))
                    AddComponent(item, child);
                else if (child.Name.LocalName == "set")
                    ReadSet(item, child);
                else if (child.Name.LocalName == "param")
                    ReadParameter(item, child);
                else
                    ReadTree(child, item);
            });
        }
    }

    private static void SetPlace(SceneObject item, string attribute, string text)
    {
        switch (attribute)
        {
            case "name":
                item.Name = text;
                break;
            case "layer":
                int layer = Layers.Number(text) is >= 0 and int number
                    ? number
                    : throw new FormatException($"there is no layer \"{text}\"");
                SetLayer(item, layer);
                break;
            case "active":
                item.SetActive((bool)TextValue.Read(typeof(bool), text));
                break;
            case "at":
                item.Transform.LocalPosition = (Vector3)TextValue.Read(typeof(Vector3), text);
                break;
            case "turn":
                item.Transform.LocalRotation = (Quaternion)TextValue.Read(typeof(Quaternion), text);
                break;
            case "scale":
                var scale = (Vector3)TextValue.Read(typeof(Vector3), text);
                item.Transform.LocalScale = text.Contains(' ') ? scale : new Vector3(scale.X);
                break;
        }
    }

    private static void SetLayer(SceneObject item, int layer)
    {
        item.Layer = layer;
        foreach (var child in item.Children)
            SetLayer(child, layer);
    }

    private void AddComponent(SceneObject item, XElement element)
    {
        var type = ComponentTypes.Find(element.Name.LocalName);
        if (type.IsAbstract)
            throw new FormatException($"{type.Name} is abstract; use a class made from it");
        SetFields(item.Add(type), element);
    }

    /// <summary>Changes an object inside a part that another blueprint describes.</summary>
    private void ReadSet(SceneObject item, XElement element)
    {
        string path = element.Text("path");
        object target = BlueprintPath.Find(item, path, typeof(object));
        if (target is SceneObject found)
            Fill(found, element, known: "path", offered: []);
        else
            SetFields(target, element, known: "path");
    }

    private void SetFields(object target, XElement element, string? known = null)
    {
        foreach (var attribute in element.Attributes())
        {
            if (attribute.Name.LocalName != known)
                Attempt(element, () => SetField(element, target, attribute));
        }

        foreach (var child in element.Elements())
            Attempt(child, () => SetData(target, child));
    }

    private void SetField(XElement element, object target, XAttribute attribute)
    {
        var field = Field.Of(target.GetType(), attribute.Name.LocalName);
        // The whole tree has to stand before something in it can be referred to.
        if (attribute.Value.StartsWith('@') && field.Type != typeof(string))
            links.Add(() => Attempt(element, () => Set()));
        else
            Set();

        void Set()
        {
            try
            {
                field.Set(target, TextValue.Read(field.Type, attribute.Value, ReadReference));
            }
            catch (Exception failure) when (failure is FormatException or AssetException)
            {
                throw new FormatException($"{target.GetType().Name}.{field.Name}: {failure.Message}", failure);
            }
        }
    }

    /// <summary>An element inside a component is an object of plain data, named after its field; a list gets one more entry.</summary>
    private void SetData(object target, XElement element)
    {
        var field = Field.Of(target.GetType(), element.Name.LocalName);
        var entry = Copier.ElementOf(field.Type);
        var type = entry ?? field.Type;
        if (!Copier.IsData(type) || type.IsAbstract)
            throw new FormatException($"{target.GetType().Name}.{field.Name} is written as an attribute");
        object data = Activator.CreateInstance(type)!;
        SetFields(data, element);
        field.Set(target, entry == null ? data : field.Append(target, data));
    }

    private object? ReadReference(Type type, string text)
    {
        // A list is read entry by entry, unless a file holds all of it, such as the clips of a figure.
        if (Copier.ElementOf(type) != null && !Assets.Serves(type))
            return null;
        if (text.StartsWith('@'))
            return BlueprintPath.Find(root, text[1..], type);
        return Assets.Resolve(type, text);
    }

    private void Attempt(XElement element, Action read)
    {
        try
        {
            read();
        }
        catch (Exception failure) when (failure is FormatException or AssetException)
        {
            string name = element.AncestorsAndSelf().Select(above => above.Attribute("name")?.Value ?? above.Attribute("path")?.Value)
                .First(found => found != null)!;
            faults.Add($"{alias}.xml:{element.Line()}: \"{name}\": {failure.Message}");
        }
    }
}
