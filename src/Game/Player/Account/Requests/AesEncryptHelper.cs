using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Yearlight.Player.Account.Requests;

/// <summary>Texts that the game service and the game alone can read: Base64 of a fresh vector and the AES cipher under their common key.</summary>
public static class AesEncryptHelper
{
    /// <summary>Names the key in the environment, for those who run a game service under their own. It has 16 characters.</summary>
    public const string KeyVariable = "YEARLIGHT_REQUEST_KEY";

    private const string KeyResource = "Yearlight.Player.Account.request-key.txt";
    private const int VectorSize = 16;

    private static readonly byte[] Key = Encoding.UTF8.GetBytes(
        Environment.GetEnvironmentVariable(KeyVariable) is { Length: > 0 } own ? own : UsualKey());

    public static string Encrypt(string plainText) => Seal(Encoding.UTF8.GetBytes(plainText));

    /// <exception cref="Exception">The text is damaged, or was written under another key.</exception>
    public static string Decrypt(string base64Cipher) => Encoding.UTF8.GetString(Open(base64Cipher));

    /// <summary>The same for long texts, which are packed first.</summary>
    public static string EncryptSave(string plainText) => Seal(Compress(Encoding.UTF8.GetBytes(plainText)));

    /// <exception cref="Exception">The text is damaged, or was written under another key.</exception>
    public static string DecryptSave(string base64Cipher) => Encoding.UTF8.GetString(Decompress(Open(base64Cipher)));

    public static byte[] Compress(byte[] data)
    {
        using var packed = new MemoryStream();
        using (var zip = new GZipStream(packed, CompressionLevel.Fastest)) zip.Write(data);
        return packed.ToArray();
    }

    public static byte[] Decompress(byte[] data)
    {
        using var plain = new MemoryStream();
        using (var zip = new GZipStream(new MemoryStream(data), CompressionMode.Decompress)) zip.CopyTo(plain);
        return plain.ToArray();
    }

    private static string Seal(byte[] plain)
    {
        using Aes aes = NewAes();
        byte[] vector = RandomNumberGenerator.GetBytes(VectorSize);
        return Convert.ToBase64String([.. vector, .. aes.EncryptCbc(plain, vector)]);
    }

    private static byte[] Open(string base64Cipher)
    {
        using Aes aes = NewAes();
        byte[] data = Convert.FromBase64String(base64Cipher);
        return aes.DecryptCbc(data.AsSpan(VectorSize), data.AsSpan(0, VectorSize));
    }

    private static Aes NewAes()
    {
        Aes aes = Aes.Create();
        aes.Key = Key;
        return aes;
    }

    private static string UsualKey()
    {
        using var text = new StreamReader(typeof(AesEncryptHelper).Assembly.GetManifestResourceStream(KeyResource)!);
        return text.ReadToEnd().Trim();
    }
}
