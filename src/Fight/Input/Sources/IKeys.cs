namespace Yearlight.Input.Sources;

/// <summary>Tells which of the eleven keys are held. Reading one may have a side effect, so they are read in order and only while it matters.</summary>
internal interface IKeys
{
    bool IsHeld(FighterKey key);
}
