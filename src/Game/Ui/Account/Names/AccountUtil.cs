using System.Security.Cryptography;

namespace Yearlight.Ui.Account.Names;

/// <summary>Thinks up account names and passwords.</summary>
public static class AccountUtil
{
    private const string Alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789!@#$%&*";
    private const int PasswordLength = 10, MostDigits = 4;

    private static Random Random => ListUtils.Random;

    /// <summary>Two words and a number in one of three orders, such as "Calm_HERON42".</summary>
    public static string GenerateAccount()
    {
        string first = RandomizeCasing(Pick(AccountWords.AccountPrefix)), second = RandomizeCasing(Pick(AccountWords.AccountSuffix));
        string separator = Random.Next(2) == 0 ? "_" : "";
        int most = (int)Math.Pow(10, Random.Next(1, MostDigits + 1)), number = Random.Next(most / 10, most);
        return Random.Next(3) switch
        {
            0 => $"{first}{separator}{second}{number}",
            1 => $"{number}{separator}{first}{second}",
            _ => $"{first}{number}{separator}{second}",
        };
    }

    /// <summary>Nobody can guess it: it is not drawn like other chances of the game.</summary>
    public static string GeneratePassword() => RandomNumberGenerator.GetString(Alphabet, PasswordLength);

    public static string RandomizeCasing(string word) => Random.Next(4) switch
    {
        0 => word.ToLowerInvariant(),
        1 => word.ToUpperInvariant(),
        2 => char.ToUpperInvariant(word[0]) + word[1..].ToLowerInvariant(),
        _ => RandomMixedCase(word),
    };

    public static string RandomMixedCase(string word) =>
        string.Concat(word.Select(static letter => Random.Next(2) == 1 ? char.ToLowerInvariant(letter) : char.ToUpperInvariant(letter)));

    private static string Pick(string[] words) => words[Random.Next(words.Length)];
}
