namespace Yearlight.App.Selection;

/// <summary>The tabs of a face list.</summary>
public enum FighterCategory
{
    All = 0,
    Corvan = 1,
    Sellum = 2,
}
