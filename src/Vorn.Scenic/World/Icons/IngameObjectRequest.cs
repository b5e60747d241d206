using Common.Math;

namespace Vorn.Scenic;

/// <summary>Somebody wants an icon or an effect.</summary>
/// <param name="IsOneShot">It goes by itself.</param>
/// <param name="Offset">From the item, or from the playfield's origin where there is none.</param>
internal sealed record IngameObjectRequest(
    string Asset, RootItem? ParentItem, string? Id, Vector3F Offset, Vector3F Alignment, bool IsOneShot,
    ViewCustomDataSet? Data, string Content)
{
    /// <summary>False once it was cancelled.</summary>
    public bool IsValid { get; private set; } = true;

    public void Cancel() => IsValid = false;
}
