namespace Yearlight.Fighters;

/// <summary>How a fighter's step goes on after a controller.</summary>
public enum FighterCtrlRenderResult
{
    Normal = 0,
    Break = 1,
    BreakAndAgain = 2,
}
