namespace Yearlight.Items.Use;

/// <summary>What using an item did.</summary>
/// <param name="message">Why it was not used.</param>
public sealed record UseItemResult(UseItemResultCode code, string? message = null)
{
    /// <summary>One text for each effect, in their order.</summary>
    public List<string> appliedEffects { get; init; } = [];

    public bool IsSuccess => code is UseItemResultCode.Success or UseItemResultCode.NoEffectDefined;
}
