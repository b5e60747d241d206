namespace Vorn.Scenic;

/// <summary>Writes the items of one group.</summary>
internal interface IProgressSerializer
{
    byte[] Serialize(params ReadOnlySpan<RootItem> items);
}
