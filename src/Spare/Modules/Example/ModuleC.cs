namespace Yearlight.Spare.Modules.Example;

/// <summary>A service with an event of its own.</summary>
public sealed class ModuleC : ServiceModule<ModuleC>
{
    public ModuleEvent OnEvent { get; } = new();

    public void DoSomething() => OnEvent.Invoke(null);
}
