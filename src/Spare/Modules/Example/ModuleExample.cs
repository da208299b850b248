namespace Yearlight.Spare.Modules.Example;

/// <summary>Shows how modules find each other: <see cref="ModuleA"/> listens to <see cref="ModuleB"/> before that is there.</summary>
public sealed class ModuleExample : Component
{
    protected override void Started()
    {
        ModuleManager modules = ModuleManager.Instance;
        modules.Init(typeof(ModuleExample).Namespace!);
        modules.Register<ModuleA>();
        modules.Register<ModuleB>();
        modules.CreateModule<ModuleA>();
        modules.CreateModule<ModuleB>();
    }
}
