namespace Yearlight.Battle.View.Cameras;

/// <summary>Shakes the picture without moving the camera.</summary>
internal sealed class CameraShake
{
    /// <summary>Hits light, medium, heavy, then the same for falls on the floor, which shake up and down.</summary>
    private static readonly (Vector2 Reach, float Seconds)[] Presets =
    [
        (new(0.05f, 0.03f), 0.15f), (new(0.1f, 0.06f), 0.22f), (new(0.2f, 0.12f), 0.35f),
        (new(0.01f, 0.06f), 0.18f), (new(0.02f, 0.12f), 0.28f), (new(0.03f, 0.24f), 0.42f),
    ];

    private static readonly Vector2[] ConstantPresets = [new(0.035f, 0.035f), new(0.08f, 0.08f)];

    private Vector2 _reach;
    private float _seconds = 1;
    private float _left;
    private Vector2 _constant;
    private float _constantStrength;
    private float _fadeSpeed;
    private float _time;

    /// <summary>A stronger shake that still runs goes on.</summary>
    public void Shake(int preset)
    {
        (Vector2 reach, float seconds) = Presets[preset];
        if ((_reach * (_left / _seconds)).Length() > reach.Length()) return;
        (_reach, _seconds, _left) = (reach, seconds, seconds);
    }

    /// <summary>Shakes until it is stopped.</summary>
    public void ShakeOn(int preset) => (_constant, _constantStrength, _fadeSpeed) = (ConstantPresets[preset], 1, 0);

    /// <summary>Ends the single shake now and the lasting one over some seconds.</summary>
    public void Stop(float fadeSeconds) => (_left, _fadeSpeed) = (0, 1 / fadeSeconds);

    public Vector2 Move(float seconds)
    {
        _time += seconds;
        _left = MathF.Max(0, _left - seconds);
        _constantStrength = MathF.Max(0, _constantStrength - _fadeSpeed * seconds);
        Vector2 reach = _reach * (_left / _seconds) + _constant * _constantStrength;
        return reach * new Vector2(Wave(71, 127, 0), Wave(83, 113, 1));
    }

    private float Wave(float slow, float fast, float phase) => MathF.Sin(_time * slow + phase) + 0.5f * MathF.Sin(_time * fast);
}
