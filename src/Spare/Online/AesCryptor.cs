using System.Security.Cryptography;

namespace Yearlight.Spare.Online;

/// <summary>
/// Hides message bytes from onlookers: AES-256 as a stream, so that the cipher text is as long as the plain text. It is not wired
/// in: every call begins with the same vector, which two messages under one key must not do, and nothing guards against changes.
/// </summary>
/// <param name="key">32 bytes that both sides know.</param>
/// <param name="iv">16 bytes, likewise.</param>
public sealed class AesCryptor(byte[] key, byte[] iv) : IDisposable
{
    private const int BlockSize = 16;

    private readonly Aes _aes = MakeAes(key);

    public void Dispose() => _aes.Dispose();

    public byte[] Encrypt(ReadOnlySpan<byte> text) => Whole(text, padded => _aes.EncryptCfb(padded, iv, PaddingMode.None, BlockSize * 8));

    public byte[] Decrypt(ReadOnlySpan<byte> cipher) => Whole(cipher, padded => _aes.DecryptCfb(padded, iv, PaddingMode.None, BlockSize * 8));

    public void Encrypt(byte[]? src, byte[]? dst, int length) => Encrypt(src, 0, dst, 0, length);

    /// <summary>Hides a part of an array in another one, or in its own place. Without an array or without length nothing happens.</summary>
    public void Encrypt(byte[]? src, int srcOffset, byte[]? dst, int dstOffset, int length)
    {
        if (src != null && dst != null && length > 0) Encrypt(src.AsSpan(srcOffset, length)).CopyTo(dst, dstOffset);
    }

    public void Decrypt(byte[]? src, byte[]? dst, int length) => Decrypt(src, 0, dst, 0, length);

    public void Decrypt(byte[]? src, int srcOffset, byte[]? dst, int dstOffset, int length)
    {
        if (src != null && dst != null && length > 0) Decrypt(src.AsSpan(srcOffset, length)).CopyTo(dst, dstOffset);
    }

    private static Aes MakeAes(byte[] key)
    {
        var aes = Aes.Create();
        aes.Key = key;
        return aes;
    }

    /// <summary>The library takes whole blocks only; what is added at the end changes nothing before it.</summary>
    private static byte[] Whole(ReadOnlySpan<byte> bytes, Func<byte[], byte[]> work)
    {
        byte[] padded = new byte[(bytes.Length + BlockSize - 1) / BlockSize * BlockSize];
        bytes.CopyTo(padded);
        return work(padded)[..bytes.Length];
    }
}
