namespace Yearlight.Items;

/// <summary>How rare an item is.</summary>
public enum ItemRank
{
    Common = 0,
    Rare = 1,
    Epic = 2,
    Legend = 3,
}
