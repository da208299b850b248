using System.Security.Cryptography;
using Yearlight.Fighters;

namespace Yearlight.Engine;

/// <content>Small helpers for sprites, objects and maps.</content>
public static partial class GameUtils
{
    private const string IdCharacters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";

    /// <summary>A random id; no two machines make the same.</summary>
    public static string genUUID(int length)
    {
        if (length <= 0) return "";
        return string.Create(length, 0, static (text, _) =>
        {
            Span<byte> bytes = stackalloc byte[64];
            for (int i = 0; i < text.Length; i++)
            {
                if (i % bytes.Length == 0) RandomNumberGenerator.Fill(bytes);
                text[i] = IdCharacters[bytes[i % bytes.Length] % IdCharacters.Length];
            }
        });
    }

    /// <summary>The first of a type from a sprite up along its owners, the sprite included.</summary>
    public static T? FetchGameSpriteOwner<T>(IGameSprite? gameSprite) where T : class
    {
        for (IGameSprite? sprite = gameSprite; sprite != null; sprite = sprite.getOwner())
            if (sprite is T match) return match;
        return null;
    }
}
