namespace Yearlight.Data.Fighters;

/// <summary>Armour that takes a hit without flinching; a hit goes through what is no stronger than it ignores.</summary>
public enum SteelBodyType
{
    None = 0,
    Lite = 1,
    Heavy = 2,
    Over = 3,
}
