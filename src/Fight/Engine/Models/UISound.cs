namespace Yearlight.Engine.Models;

/// <summary>Sounds of the interface.</summary>
public enum UISound
{
    CONFRIM = 0,
    SELECT = 1,
    ENTER_GAME = 2,
    MSG = 3,
}
