namespace Yearlight.Data.Fighters;

/// <summary>The words that all selection screens share.</summary>
public static class FighterSelectConst
{
    /// <summary>Of which kind a face, a lock or a pick is.</summary>
    public enum FighterType
    {
        FIGHTER = 0,

        /// <summary>An assist.</summary>
        FUZHU = 1,
    }
}
