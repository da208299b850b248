namespace Yearlight.Engine.Assets;

/// <summary>
/// Tells whether program and built content belong together. Raise the number when what the builder writes changes in a way that
/// an earlier program, or a later one, cannot read.
/// </summary>
public static class ContentFormat
{
    public const int Number = 1;

    /// <summary>The entry of "gamedata" that holds it.</summary>
    public const string Asset = "format";

    /// <summary>The bundle "gamedata" is open and of this program's format.</summary>
    public static bool IsFitting => ResourceManager.HasGameData(Asset) && ResourceManager.getGameDataFromAB<TextAsset>(Asset)?.Text == Number.ToString();
}
