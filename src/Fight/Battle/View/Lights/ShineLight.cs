namespace Yearlight.Battle.View.Lights;

/// <summary>A flash made of lamps. It runs in display time and does not care whether the fight stands still.</summary>
public sealed class ShineLight : Component, IShineView
{
    /// <summary>No phase is shorter than this.</summary>
    private const float ShortestPhase = 0.1f;

    private Light[] _lights = [];
    private float[] _intensities = [];
    private Fade _fade;

    /// <summary>Seconds of the whole flash.</summary>
    public float holdTime { get; init; } = 0.3f;

    /// <summary>Parts of the time at which it is fully there, and begins to go.</summary>
    public Vector2 holdPercent { get; init; } = new(0.1f, 0.9f);

    /// <summary>A dark flash takes away what its colour lacks.</summary>
    public void setColor(Colour colour, bool isDark)
    {
        foreach (Light light in _lights)
            light.Colour = isDark ? new Colour(1 - colour.R, 1 - colour.G, 1 - colour.B) : colour.WithAlpha(1);
    }

    protected override void Created()
    {
        _lights = [.. Owner.GetAll<Light>(inactiveToo: true)];
        _intensities = Array.ConvertAll(_lights, light => light.Intensity);
    }

    protected override void Enabled()
    {
        _fade.Start(Phase(holdPercent.X), Phase(holdPercent.Y - holdPercent.X), Phase(1 - holdPercent.Y));
        Apply();
    }

    protected override void DisplayFrame()
    {
        _fade.Move(GameHost.I.Clock.DisplayDelta);
        Apply();
        if (_fade.IsDone) GameCtrl.I?.DestroyGameObject(Owner);
    }

    private float Phase(float part) => MathF.Max(part * holdTime, ShortestPhase);

    private void Apply()
    {
        for (int i = 0; i < _lights.Length; i++) _lights[i].Intensity = _intensities[i] * _fade.Strength;
    }
}
