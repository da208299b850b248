namespace Yearlight.Fighters.Snapshots;

/// <summary>What a bullet was fired with, and its speed now.</summary>
public sealed record BulletEventParamSyncData(int hitTimesMax, float holdTime, Fix64Vector2 speed);
