using System.Text;
using Common.Serialization;

namespace Vorn.Scenic;

/// <summary>Writes items as text, as the first saves held them.</summary>
internal sealed class ProgressJsonSerializer : IProgressSerializer
{
    private readonly JsonHandler json = new();

    public byte[] Serialize(params ReadOnlySpan<RootItem> items) => Encoding.UTF8.GetBytes(json.ToJson(items.ToArray()));
}
