namespace Yearlight.Fighters;

/// <summary>The fighter that a player or the computer drives.</summary>
public partial class FighterMain : BaseFighter
{
}
