using System.Xml.Linq;

namespace Engine;

/// <summary>
/// The file format of object trees. Lower-case elements are the tree (object, use, set), capitalised ones its components.
/// A loaded blueprint is dormant: it is never called and only serves to be cloned.
/// </summary>
public static class Blueprint
{
    public static readonly AssetKind Kind =
        new(typeof(SceneObject), "blueprints", AssetXml.Load, (alias, read) => new BlueprintReader(alias).Read((XElement)read));

    /// <summary>A living copy of the blueprint, last under the parent.</summary>
    public static SceneObject Create(string alias, SceneObject? parent = null) => Assets.Get<SceneObject>(alias).Clone(parent);
}
