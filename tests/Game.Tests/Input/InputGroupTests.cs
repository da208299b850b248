using Yearlight.Fixtures;
using Yearlight.Input.Computer;
using Yearlight.Input.Sources;
using Yearlight.Platform.Input;
using static Yearlight.Input.Computer.AIInput.InputType;

namespace Yearlight.Input;

public sealed class InputGroupTests : InputFixture
{
    private readonly AIInput _first = new();
    private readonly AIInput _second = new();
    private readonly InputGroup _group = new();

    public InputGroupTests()
    {
        _group.AddInput(_first);
        _group.AddInput(_second);
        Game.RunFrames(1, 0.15);
    }

    [Fact]
    public void After_a_change_of_device_only_the_new_one_is_asked_for_a_moment()
    {
        List<IInput> changes = [];
        _group.OnActiveInputChanged += changes.Add;
        _second.setInput(Attack, true);
        Assert.True(_group.attack());

        _first.setInput(JUMP, true);
        Assert.Equal([false, false, true], Enumerable.Range(0, 3).Select(_ => _group.jump()));
        Assert.Equal([_second, _first], changes);
    }

    [Fact]
    public void The_fighters_control_reaches_every_device_and_a_group_lets_go_of_them_unharmed()
    {
        _first.setInput(Attack, true);
        _group.InputEnabled = false;
        Assert.False(_first.InputEnabled || _second.InputEnabled || _group.attack());
        _group.InputEnabled = true;
        _group.Destroy();
        Assert.False(_group.attack());
        Assert.True(_first.attack());
    }

    [Fact]
    public void The_transform_key_travels_as_attack_and_jump()
    {
        _group.AddInput(new KeyboardInput(1));
        Devices.Press(Key.P, Key.W);
        Game.RunFrames(1);
        Assert.Equal(new InputKeyState { W = true, J = true, K = true }, _group.getCurrentKeyState());
    }
}
