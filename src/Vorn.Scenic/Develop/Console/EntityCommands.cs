using System.Numerics;

namespace Vorn.Scenic;

public static class EntityCommands
{
    [ConsoleCommand("ent_create", "newEntity")]
    public static void Create(string name) => CreateAtPosition(name, Vector3.Zero);

    [ConsoleCommand("ent_create_at_position", "newEntity (0.0,0.0,0.0)")]
    public static void CreateAtPosition(string name, Vector3 position) => new SceneObject(name).Transform.Position = position;

    [ConsoleCommand("ent_dont_create_this_long_name", "newEntity")]
    public static void CreateWithLongName(string name) => Create(name);

    /// <summary>The command is accepted, and does nothing.</summary>
    [ConsoleCommand("ent_list", "SceneScript")]
    public static void List(string typeName) => _ = typeName;
}
