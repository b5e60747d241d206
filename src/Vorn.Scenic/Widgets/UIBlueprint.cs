namespace Vorn.Scenic;

/// <summary>Templates by tag, such as the looks of a row.</summary>
public sealed class UIBlueprint : SceneScript
{
    public string[] Tags = [];

    /// <summary>One for each tag.</summary>
    public SceneObject[] Blueprints = [];

    public SceneObject? GetBlueprint(string tag) =>
        Tags.Length == Blueprints.Length && Array.IndexOf(Tags, tag) is >= 0 and int index ? Blueprints[index] : null;
}
