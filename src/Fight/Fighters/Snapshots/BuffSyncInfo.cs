using Yearlight.Data.Events;

namespace Yearlight.Fighters.Snapshots;

/// <summary>One stored buff.</summary>
/// <param name="param">Its parameter as the buff has it.</param>
public readonly record struct BuffSyncInfo(int buffType, Fix64 hold, BuffParam param, bool holdForever);
