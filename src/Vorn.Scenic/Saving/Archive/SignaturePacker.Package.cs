using Common.Utility;

namespace Vorn.Scenic;

public static partial class SignaturePacker
{
    /// <summary>One save as it was read. The digests are those of the bytes in the container.</summary>
    public sealed class Package
    {
        public required ProgressMeta Meta { get; init; }

        public required IReadOnlyList<ProgressPreferenceItem> Preferences { get; init; }

        /// <summary>Absent if only the meta record was asked for, and if no key opens an old save.</summary>
        public byte[]? Data { get; internal set; }

        public string? DataHash { get; internal set; }

        public byte[]? ChangedData { get; internal set; }

        public byte[]? RemovedData { get; internal set; }

        /// <summary>Whether the save is what was once written.</summary>
        public bool IsValidHash() =>
            HashHelper.VerifyHash(DataHash, Meta.ContentHash)
            && IsValid(ChangedData, Meta.ChangedHash)
            && IsValid(RemovedData, Meta.RemovedHash);

        private static bool IsValid(byte[]? data, string? hash) =>
            data is null ? string.IsNullOrEmpty(hash) : HashHelper.VerifyHash(HashHelper.GetMd5Hash(data), hash);
    }
}
