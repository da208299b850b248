namespace Yearlight.Spare.Modules.Example;

/// <summary>Shows how modules find each other: <see cref="ModuleA"/> listens to <see cref="ModuleB"/> before that is there.</summary>
public sealed class ModuleExample : Component
{
    protected override void Started()
    {
        ModuleManager modules = ModuleManager.Instance;
        modules.Register(nameof(ModuleA), static () => new ModuleA());
        modules.Register(nameof(ModuleB), static () => new ModuleB());
        modules.CreateModule<ModuleA>();
        modules.CreateModule<ModuleB>();
    }
}
