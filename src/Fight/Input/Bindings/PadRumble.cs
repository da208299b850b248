using System.Collections;
using Yearlight.Data.Effects;
using Yearlight.Platform.Input;
using Yearlight.Platform.Loop;

namespace Yearlight.Input.Bindings;

/// <summary>Runs the motors of pads for the time of a shake.</summary>
public sealed class PadRumble
{
    private const float Step = 0.1f;

    private readonly List<(Pad Pad, float Left)> _shakingGamepads = [];

    /// <summary>The player wants pads to rumble.</summary>
    public bool shakeEnable { get; set; } = true;

    public void shake(Pad? pad, ShakeStrengh strengh)
    {
        if (pad == null || !shakeEnable) return;
        _shakingGamepads.RemoveAll(shaking => shaking.Pad == pad && (!pad.IsConnected || Of(strengh) != null));
        if (!pad.IsConnected) return;
        if (Of(strengh) is { } force)
        {
            pad.SetMotors(force.Low, force.High);
            _shakingGamepads.Add((pad, force.Seconds));
        }
        if (_shakingGamepads.Count <= 1) GameHost.I.Routines.Start(null, CountDown());
    }

    public void StopAll()
    {
        foreach ((Pad pad, _) in _shakingGamepads) pad.SetMotors(0, 0);
        _shakingGamepads.Clear();
    }

    private static (float Low, float High, float Seconds)? Of(ShakeStrengh strengh) => strengh switch
    {
        ShakeStrengh.HEAVY => (0.8f, 0.9f, 0.3f),
        ShakeStrengh.MEDIUM => (0.4f, 0.6f, 0.2f),
        ShakeStrengh.LITE => (0.1f, 0.3f, 0.2f),
        _ => null,
    };

    private IEnumerator CountDown()
    {
        Log.Info("shakeCorutine start");
        while (TakeStep()) yield return Wait.Seconds(Step);
        Log.Info("shakeCorutine stop");
    }

    /// <summary>False when no pad rumbles any more.</summary>
    private bool TakeStep()
    {
        for (int i = _shakingGamepads.Count - 1; i >= 0; i--)
        {
            (Pad pad, float left) = _shakingGamepads[i];
            if (left - Step > 0)
            {
                _shakingGamepads[i] = (pad, left - Step);
                continue;
            }
            pad.SetMotors(0, 0);
            _shakingGamepads.RemoveAt(i);
        }
        return _shakingGamepads.Count > 0;
    }
}
