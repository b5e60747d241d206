/*
 * Carries the switches that a serializer reads while it writes; they are fixed at construction,
 * and UseUTCDateTime alone starts as true.
 */
namespace Common.Serialization.Json;

public sealed partial class JsonObjectSerializer
{
    public sealed class Options
    {
        public bool SerializeNullValues { get; init; }

        public bool SerializeDefaultValues { get; init; }

        public bool IncludePropertiesWithoutAttribute { get; init; }

        public bool SkipReadOnlyProperties { get; init; }

        public bool UseEscapedUnicode { get; init; }

        public bool UseUTCDateTime { get; init; } = true;
    }
}
