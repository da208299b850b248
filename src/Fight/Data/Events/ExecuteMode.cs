namespace Yearlight.Data.Events;

/// <summary>Once, or again in the following frames of the clip.</summary>
public enum ExecuteMode
{
    ONE_FRAME = 0,
    STAY_CLIP = 1,
}
