/*
 * Compares the stored members of items and definitions with the Property enum by reflection, so
 * new types are covered without touching the tests. The first test matches keys with names, the
 * second sets each stored property of an item and listens for the announced number, and the third
 * compares fresh items with their declared defaults. StoredMembers and Readable turn members into
 * the names the enum uses.
 */
using System.ComponentModel;
using System.Reflection;
using PropertyAttribute = Common.Serialization.PropertyAttribute;

namespace Vorn.Model.Tests;

/// <summary>One number is JSON key, save field and id in change events at once; a slip would lose data in silence.</summary>
public class StoredMembersTest
{
    /// <summary>
    /// DeclaredOnly leaves inherited members to the type that declares them, because the expected
    /// name starts with that type's own stem.
    /// </summary>
    private const BindingFlags Own =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// The two base types are listed separately, since IsSubclassOf is false for a type and itself.
    /// </summary>
    private static readonly Type[] entities =
        [.. typeof(RootItem).Assembly.GetTypes().Where(type =>
            type.IsSubclassOf(typeof(RootItem)) || type.IsSubclassOf(typeof(RootDefinition))
            || type == typeof(RootItem) || type == typeof(RootDefinition))];

    [Test]
    public void EveryKeyIsTheNumberOfItsMember()
    {
        // Each number found is struck off. What remains at the end is named in the enum but stored
        // nowhere.
        var unused = Enum.GetValues<Property>().ToHashSet();
        unused.Remove(Property.None);
        foreach (var type in entities)
        {
            // TileObjectItem and TileObjectDefinition both give TileObject, so an item and its
            // definition share one range of names.
            string stem = type.Name.Replace("Definition", "").Replace("Item", "");
            foreach ((string member, string key) in StoredMembers(type))
            {
                // "P27" is parsed as 27. Parsing also accepts a number without a name, but its
                // text is then just digits and the comparison fails.
                var property = Enum.Parse<Property>(key[1..]);
                unused.Remove(property);
                Assert.That($"{property}", Is.EqualTo(stem + member), $"{type.Name}.{member} is stored as {key}");
            }
        }

        // A computed state that requirements ask for; nothing stores it.
        Assert.That(unused, Is.EqualTo([Property.QuestQuestIsRunning]));
    }

    [Test]
    public void SettersAnnounceTheNumberUnderWhichTheyAreStored()
    {
        foreach (var type in entities.Where(type => type.IsAssignableTo(typeof(RootItem))))
        {
            var world = new TestWorld();
            // Items are made without a definition here, so each type needs a constructor without
            // parameters.
            var item = (RootItem)Activator.CreateInstance(type)!;
            item.SetManager(world.Items);
            var announced = new List<Property>();
            world.Items.RegisterEventCallback((_, change) => announced.Add(change.Property));
            foreach (var field in type.GetFields(Own).Where(field => field.IsDefined(typeof(PropertyAttribute))))
            {
                // The attribute sits on the backing field, whose name holds the property's name
                // between angle brackets.
                var property = type.GetProperty(field.Name[1..field.Name.IndexOf('>')], Own)!;
                announced.Clear();
                // The value is written back unchanged and must still be announced, so a setter
                // that skips equal values fails here. Distinct allows repeated announcements, but
                // only of the one number.
                property.SetValue(item, property.GetValue(item));
                string key = field.GetCustomAttribute<PropertyAttribute>()!.PropertyName!;
                Assert.That(
                    announced.Distinct(), Is.EqualTo([Enum.Parse<Property>(key[1..])]), $"{type.Name}.{property.Name}");
            }
        }
    }

    /// <summary>Saves leave out default values, so an item must start with just those.</summary>
    [Test]
    public void ItemsStartWithTheirDeclaredDefaults()
    {
        foreach (var type in entities.Where(type => type.IsAssignableTo(typeof(RootItem))))
        {
            object item = Activator.CreateInstance(type)!;
            foreach (var field in type.GetFields(Own).Where(field => field.IsDefined(typeof(PropertyAttribute))))
            {
                // Without the attribute a value type must start as zero and a reference as null. A
                // text that starts empty therefore has to declare it.
                object? declared = field.GetCustomAttribute<DefaultValueAttribute>()?.Value
                    ?? (field.FieldType.IsValueType ? Activator.CreateInstance(field.FieldType) : null);
                Assert.That(field.GetValue(item), Is.EqualTo(declared), $"{type.Name}.{field.Name}");
            }
        }
    }

    private static IEnumerable<(string Member, string Key)> StoredMembers(Type type) =>
        from member in type.GetMembers(Own)
        let key = member.GetCustomAttribute<PropertyAttribute>()?.PropertyName
        where key is not null
        select (Readable(member.Name), key);

    // "<Rotation>k__BackingField" and "LoansIds" are Rotation and Loans; some numbers are themselves named after ids.
    private static string Readable(string name)
    {
        name = name.StartsWith('<') ? name[1..name.IndexOf('>')] : name;
        // A name that already ends some enum name is kept whole, or members really named after ids
        // would lose their ending.
        if (Enum.GetNames<Property>().Any(known => known.EndsWith(name, StringComparison.Ordinal)))
            return name;

        // The empty ending fits any name and must stay last; it guarantees that First finds
        // something.
        string ending = new[] { "Ids", "Id", "Dict", "List", "Values", "" }.First(name.EndsWith);
        return name[..^ending.Length];
    }
}
