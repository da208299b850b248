namespace Yearlight.Spare.Modules.Example;

/// <summary>Listens to the other two.</summary>
public sealed class ModuleA : BusinessModule
{
    private readonly List<object?> _heard = [];

    /// <summary>What the others have told, in order.</summary>
    public IReadOnlyList<object?> Heard => _heard;

    public override void Create(object? args)
    {
        ModuleManager.Instance.Event(nameof(ModuleB), ModuleB.onModuleEventB).AddListener(_heard.Add);
        ModuleC.Instance.OnEvent.AddListener(_heard.Add);
        ModuleC.Instance.DoSomething();
    }
}
