/*
 * Pairs each stored form (a value, an id or an array) with a typed view for callers. Single
 * references are looked up in the manager at each read, while the two list properties hand their
 * stored arrays on to collection objects owned by the item.
 */
using System.ComponentModel;

namespace Vorn.Model;

/// <summary>One member of each kind, to try tools and formats on.</summary>
public sealed class TestItem : RootItem
{
    /// <summary>
    /// The collections must exist before anything is loaded, because the stored list properties
    /// write straight into them.
    /// </summary>
    public TestItem()
    {
        TestResourceList = new(this);
        TestDescriptorList = new(this, [""]);
    }

    [field: Property("P39"), DefaultValue("")]
    public string TestDescriptorValue { get; set => Announce(Property.TestTestDescriptorValue, field = value); } = "";

    /// <summary>
    /// Setting the id directly announces nothing; going through TestResourceItem does.
    /// </summary>
    [Property("P38")]
    public uint TestResourceItemId { get; set; }

    public ResourceItem? TestResourceItem
    {
        // Without a manager this is null even when an id is set.
        get => TestResourceItemId == 0 ? null : Manager?.Resources[TestResourceItemId];
        set
        {
            TestResourceItemId = value?.Id ?? 0;
            // The announcement names no property and carries no value, so a listener has to read
            // the item again.
            Announce<object?>(Property.None, null);
        }
    }

    [Property("P37")]
    public uint[]? TestResourceListIds { get => TestResourceList.Ids; set => TestResourceList.Ids = value; }

    public ItemCollection<ResourceItem> TestResourceList { get; }

    public ValueCollection<string> TestDescriptorList { get; }

    public new TestDefinition Definition => (TestDefinition)base.Definition!;

    [Property("P40")]
    internal string[]? TestDescriptorListValues
    {
        get => TestDescriptorList.Stored;
        set => TestDescriptorList.Stored = value;
    }
}
