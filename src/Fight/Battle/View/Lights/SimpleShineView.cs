using Yearlight.Platform.Drawing.Particles;

namespace Yearlight.Battle.View.Lights;

/// <summary>A flash made of particles; it is over when they are gone.</summary>
public sealed class SimpleShineView : Component, IShineView
{
    private ParticleSystem? _particles;
    private float _startAlpha;

    /// <summary>Above 0 it replaces the alpha with which the particles start.</summary>
    public float lockAlpha { get; init; }

    public void setColor(Colour colour, bool isDark)
    {
        if (_particles != null) _particles.StartColour = colour.WithAlpha(lockAlpha > 0 ? lockAlpha : _startAlpha);
    }

    protected override void Created()
    {
        _particles = Owner.Find<ParticleSystem>();
        _startAlpha = _particles?.StartColour.A ?? 1;
    }

    protected override void DisplayFrame()
    {
        if (_particles is { IsAlive: false }) GameCtrl.I?.DestroyGameObject(Owner);
    }
}
