namespace Yearlight.App.Selection;

/// <summary>The orders of a face list.</summary>
public enum FighterSortMode
{
    Default = 0,
    StarDesc = 1,
    StarAsc = 2,
}
