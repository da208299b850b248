namespace Yearlight.Items.Use;

public enum UseItemResultCode
{
    Success = 0,
    NotUsable = 1,
    ItemNotFound = 2,

    /// <summary>The item was used, and did nothing.</summary>
    NoEffectDefined = 3,

    NoTarget = 4,
}
