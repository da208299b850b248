namespace Yearlight.App.Kit.Transitions;

public enum TransType
{
    /// <summary>Two halves that meet in the middle.</summary>
    V_BOX = 0,

    DARK = 1,
}
