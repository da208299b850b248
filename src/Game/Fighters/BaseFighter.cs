namespace Yearlight.Fighters;

/// <summary>The simulated body of everything that fights.</summary>
public abstract partial class BaseFighter
{
}
