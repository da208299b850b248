namespace Yearlight.Spare.Modules;

/// <summary>An event for the whole process.</summary>
public static class GlobalEvent
{
    public static ModuleEvent GlobalUpdate { get; } = new();
}
