using System.Text;
using Common.Utility;

namespace Vorn.Scenic;

/// <summary>Key and initialisation vector, of 16 bytes each. Never log them.</summary>
public sealed class EncryptionPair(byte[] key, byte[] iv)
{
    private const int Length = 16;

    internal byte[] EncryptKey { get; } = Checked(key, nameof(key), "Requires 256bit key");

    internal byte[] EncryptIV { get; } = Checked(iv, nameof(iv), "Requires 256bit IV");

    /// <param name="saltSetting">Names the salt among the settings of the build.</param>
    internal static byte[] Derive(string phrase, string saltSetting) => EncryptHelper.Derive(
        phrase, Encoding.UTF8.GetBytes(BuildSettings.Get(saltSetting)), EncryptHelper.RijndaelIterations);

    private static byte[] Checked(byte[] bytes, string name, string refusal) =>
        bytes.Length == Length ? bytes : throw new ArgumentException(refusal, name);
}
