namespace Yearlight.Data.Events;

/// <summary>The page on which an authoring tool shows a bullet.</summary>
public enum BulletEventEditType
{
    BULLET = 0,
    HIT = 1,
}
