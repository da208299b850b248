using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;
using Yearlight.Spare.Modules.Example;

namespace Yearlight.Spare.Modules;

public sealed class ModuleTests
{
    private readonly ModuleManager _modules = new();
    private readonly List<string> _told = [];

    [Fact]
    public void What_is_said_to_a_module_waits_until_it_is_there()
    {
        _modules.Register("lamp", () => new Lamp(_told));
        _modules.Event("lamp", "lit").AddListener(arg => _told.Add($"heard {arg}"));
        _modules.SendMessage("lamp", "light", 3);
        _modules.ShowModule("lamp", "door");
        _modules.SendMessage("lamp", "wave");
        Assert.Empty(_told);

        BusinessModule lamp = _modules.CreateModule("lamp", "oil")!;
        Assert.Equal(["made of oil", "heard 3", "shown at door", "wave?"], _told);
        Assert.Null(_modules.CreateModule("lamp"));

        _modules.ReleaseModule(lamp);
        lamp.HandleMessage("light", 4);
        Assert.Equal(4, _told.Count);               // nobody listens to a module that was let go
        Assert.Null(_modules.GetModule("lamp"));
    }

    [Fact]
    public void A_module_hears_one_that_comes_after_it()
    {
        using HeadlessGame game = new();
        game.Host.World.Add(new SceneObject("example", new ModuleExample()));
        game.RunFrames(1);
        Assert.Equal([null, "aaaa"], ((ModuleA)ModuleManager.Instance.GetModule(nameof(ModuleA))!).Heard);
        Assert.Equal("oil", ((LuaModule)_modules.CreateModule("nobody", "oil")!).m_args);
        ModuleManager.Instance.DestroySelf();
    }

    private sealed class Lamp : BusinessModule
    {
        private readonly List<string> _told;

        public Lamp(List<string> told)
        {
            _told = told;
            Handle("light", args => Event("lit").Invoke(args[0]));
        }

        public override void Create(object? args) => _told.Add($"made of {args}");

        public override void Show(object? arg) => _told.Add($"shown at {arg}");

        protected override void OnModuleMessage(string msg, object?[] args) => _told.Add(msg + "?");
    }
}
