/*
 * Keeps a key together with the initialisation vector used with it.
 */
namespace Common.Cryptography;

internal sealed record SymmetricKey(byte[] Key, byte[] IV);
