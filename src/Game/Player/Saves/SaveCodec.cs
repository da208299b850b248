using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Yearlight.Player.Saves;

/// <summary>
/// Records as encrypted text: Base64 of a version byte, a nonce, the cipher of the record's JSON and its seal.
/// A damaged text or another password is noticed for certain.
/// </summary>
public sealed class SaveCodec(string password)
{
    private const byte Version = 1;

    /// <summary>All that can be read and written of a record, by name.</summary>
    internal static readonly JsonSerializerOptions Format = new() { IgnoreReadOnlyProperties = true, IncludeFields = true };

    private static readonly int NonceSize = AesGcm.NonceByteSizes.MaxSize, TagSize = AesGcm.TagByteSizes.MaxSize;

    private readonly byte[] _key = SHA256.HashData(Encoding.UTF8.GetBytes(password));

    public string Encode(object value)
    {
        byte[] plain = JsonSerializer.SerializeToUtf8Bytes(value, value.GetType(), Format);
        byte[] sealedText = new byte[1 + NonceSize + plain.Length + TagSize];
        sealedText[0] = Version;
        Span<byte> nonce = sealedText.AsSpan(1, NonceSize);
        RandomNumberGenerator.Fill(nonce);
        using var aes = new AesGcm(_key, TagSize);
        aes.Encrypt(nonce, plain, sealedText.AsSpan(1 + NonceSize, plain.Length), sealedText.AsSpan(^TagSize..));
        return Convert.ToBase64String(sealedText);
    }

    /// <exception cref="Exception">The text is damaged, or was written under another password.</exception>
    public T? Decode<T>(string text)
    {
        byte[] sealedText = Convert.FromBase64String(text);
        if (sealedText.Length < 1 + NonceSize + TagSize || sealedText[0] != Version) throw new InvalidDataException("This is no save text of this game.");
        byte[] plain = new byte[sealedText.Length - 1 - NonceSize - TagSize];
        using var aes = new AesGcm(_key, TagSize);
        aes.Decrypt(sealedText.AsSpan(1, NonceSize), sealedText.AsSpan(1 + NonceSize, plain.Length), sealedText.AsSpan(^TagSize..), plain);
        return JsonSerializer.Deserialize<T>(plain, Format);
    }
}
