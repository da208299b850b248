namespace Yearlight.Spare.Modules.Example;

/// <summary>Tells that it is there.</summary>
public sealed class ModuleB : BusinessModule
{
    public const string onModuleEventB = "onModuleEventB";

    public override void Create(object? args) => Event(onModuleEventB).Invoke("aaaa");
}
