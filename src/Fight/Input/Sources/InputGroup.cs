using Yearlight.Battle;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;

namespace Yearlight.Input.Sources;

/// <summary>All devices of one player as one source. The device that answered last is asked alone for a moment after a change.</summary>
public sealed class InputGroup : IInput
{
    private const float ChangeSeconds = 0.3f;

    private readonly List<IInput> _inputs = [];
    private bool _inputEnabled = true;
    private IInput? _lastActiveInput;
    private float _inputChangeDelay;

    /// <summary>Another device has taken over.</summary>
    public event Action<IInput>? OnActiveInputChanged;

    public bool InputEnabled
    {
        get => _inputEnabled && GameCtrl.GLOBAL_CONTROL_ABLE;
        set
        {
            _inputEnabled = value;
            foreach (IInput input in _inputs) input.InputEnabled = value;
        }
    }

    /// <summary>Adds a source at the end: earlier ones are asked first.</summary>
    public void AddInput(IInput inputer)
    {
        if (_inputs.Contains(inputer)) return;
        _inputs.Add(inputer);
        inputer.InputEnabled = _inputEnabled;
    }

    /// <summary>
    /// Everything held on any device, as it travels to the other player. The transform key does not: attack and jump stand for it,
    /// as they do for the button on a touch screen.
    /// </summary>
    public InputKeyState getCurrentKeyState()
    {
        var all = new InputKeyState();
        if (!InputEnabled) return all;
        foreach (IInput input in _inputs)
        {
            InputKeyState keys = input.getCurrentKeyState();
            (all.W, all.S, all.A, all.D) = (all.W | keys.W, all.S | keys.S, all.A | keys.A, all.D | keys.D);
            (all.J, all.K, all.L, all.U) = (all.J | keys.J | keys.P, all.K | keys.K | keys.P, all.L | keys.L, all.U | keys.U);
            (all.I, all.O) = (all.I | keys.I, all.O | keys.O);
        }
        return all;
    }

    public bool Asks(InputQuery query) => DoInput(query, static (input, asked) => input.Asks(asked));

    public bool Skip() => DoInput(0, static (input, _) => input.Skip());

    public bool IsHold(FighterHoldInputType type) => DoInput(type, static (input, mask) => input.IsHold(mask));

    public void Shake(ShakeStrengh strengh)
    {
        foreach (IInput input in _inputs) input.Shake(strengh);
    }

    public void render()
    {
        foreach (IInput input in _inputs) input.render();
    }

    /// <summary>Lets go of the sources. They are not destroyed: the touch screen serves the next fight too.</summary>
    public void Destroy()
    {
        OnActiveInputChanged = null;
        _inputs.Clear();
        _lastActiveInput = null;
    }

    private bool DoInput<T>(T asked, Func<IInput, T, bool> ask)
    {
        if (_inputs.Count == 0) return false;
        if (_lastActiveInput != null && _inputChangeDelay > 0)
        {
            _inputChangeDelay -= GameHost.I.Clock.DisplayDelta;
            return ask(_lastActiveInput, asked);
        }
        foreach (IInput input in _inputs)
        {
            if (!ask(input, asked)) continue;
            if (input != _lastActiveInput) Activate(input);
            return true;
        }
        return false;
    }

    private void Activate(IInput input)
    {
        OnActiveInputChanged?.Invoke(input);
        _lastActiveInput = input;
        _inputChangeDelay = ChangeSeconds;
    }
}
