namespace Yearlight.Spare.Online;

public class AesCryptorTests
{
    /// <summary>The published example of AES-256 with 128-bit cipher feedback.</summary>
    private const string Key = "603DEB1015CA71BE2B73AEF0857D77811F352C073B6108D72D9810A30914DFF4";
    private const string Text = "6BC1BEE22E409F96E93D7E117393172AAE2D8A571E03AC9C9EB76FAC45AF8E51";
    private const string Cipher = "DC7E84BFDA79164B7ECD8486985D386039FFED143B28B1C832113C6331E5407B";

    [Theory]
    [InlineData(32)]
    [InlineData(17)]
    [InlineData(0)]
    public void Bytes_of_any_length_are_hidden_as_published_and_come_back(int length)
    {
        using AesCryptor cryptor = MakeCryptor();
        byte[] text = Convert.FromHexString(Text)[..length];
        byte[] cipher = cryptor.Encrypt(text);
        Assert.Equal(Convert.FromHexString(Cipher)[..length], cipher);
        Assert.Equal(text, cryptor.Decrypt(cipher));
    }

    [Fact]
    public void A_part_of_a_message_is_hidden_in_its_place()
    {
        using AesCryptor cryptor = MakeCryptor();
        byte[] text = Convert.FromHexString(Text), message = [7, .. text, 9];
        cryptor.Encrypt(message, 1, message, 1, text.Length);
        Assert.Equal([7, .. Convert.FromHexString(Cipher), 9], message);
        cryptor.Decrypt(message, 1, message, 1, text.Length);
        cryptor.Encrypt(null, message, 3);
        cryptor.Encrypt(text, message, 0);
        Assert.Equal([7, .. text, 9], message);
    }

    private static AesCryptor MakeCryptor() => new(Convert.FromHexString(Key), [.. Enumerable.Range(0, 16).Select(static i => (byte)i)]);
}
