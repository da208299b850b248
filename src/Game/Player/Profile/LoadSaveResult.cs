namespace Yearlight.Player.Profile;

/// <summary>Whether a record was taken over, and if not, what to tell the player.</summary>
public readonly record struct LoadSaveResult(bool isSuccess, string? message)
{
    public static LoadSaveResult success() => new(true, null);

    public static LoadSaveResult fail(string message) => new(false, message);
}
