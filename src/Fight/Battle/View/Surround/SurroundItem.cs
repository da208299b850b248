using Yearlight.Battle.View.Particles;
using Yearlight.Engine;

namespace Yearlight.Battle.View.Surround;

/// <summary>
/// One of several small effects that circle a point. On its way round it passes behind what it circles and grows and shrinks
/// with its distance. Angles are radians, except the tilt.
/// </summary>
public class SurroundItem : Component
{
    private ParticleSysRender? _particleSysRender;
    private float _loopDelay;

    /// <summary>The circling effect, and what shows when it is over.</summary>
    public SceneObject? loopEffect { get; set; }
    public SceneObject? finishEffect { get; set; }

    public Vector2 centerPos { get; set; }
    public float semiMajorAxis { get; set; } = 5;
    public float semiMinorAxis { get; set; } = 3;

    /// <summary>Radians a second.</summary>
    public float orbitSpeed { get; set; } = 1;

    /// <summary>Degrees by which the ellipse leans.</summary>
    public float orbitTiltAngle { get; set; }

    public bool enableDepthScaling { get; set; } = true;

    /// <summary>At the back and at the front of its way.</summary>
    public float minScale { get; set; } = 0.5f;
    public float maxScale { get; set; } = 1;

    public bool enableDepthSorting { get; set; } = true;
    public string frontLayerName { get; set; } = "effect_front";
    public string backLayerName { get; set; } = "effect_back";

    public float currentAngle { get; set; }

    /// <summary>It circles.</summary>
    public bool IsActive { get; private set; }

    public void startRound(float angle)
    {
        loopEffect?.ActiveSelf = true;
        finishEffect?.ActiveSelf = false;
        IsActive = true;
        _loopDelay = 0;
        currentAngle = angle;
        _particleSysRender?.SetLoop(true);
        _particleSysRender?.Play();
        UpdateOrbitPosition();
    }

    /// <summary>Ends its round; what loops runs out.</summary>
    public void finishRound()
    {
        finishEffect?.ActiveSelf = true;
        IsActive = false;
        _loopDelay = _particleSysRender?.TryStopLoop() ?? 0;
        if (_loopDelay <= 0) loopEffect?.ActiveSelf = false;
    }

    /// <summary>One display frame, in the time of the fight that it belongs to.</summary>
    public void Render()
    {
        float seconds = GameUtils.getGameDeltaTime();
        if (_loopDelay > 0 && (_loopDelay -= seconds) < 0) loopEffect?.ActiveSelf = false;
        if (!IsActive) return;
        currentAngle += orbitSpeed * seconds;
        UpdateOrbitPosition();
    }

    public void UpdateOrbitPosition()
    {
        Vector2 place = ApplyOrbitRotation(new(MathF.Cos(currentAngle) * semiMajorAxis, MathF.Sin(currentAngle) * semiMinorAxis));
        Transform.LocalPosition = new(place + centerPos, 0);
        if (enableDepthScaling) ApplyDepthScaling(place.Y);
        if (enableDepthSorting) ApplyDepthSorting(place.Y);
    }

    /// <summary>The lowest point of the way is the nearest one.</summary>
    public void ApplyDepthScaling(float yPos)
    {
        float depth = Math.Clamp((semiMinorAxis + yPos) / (2 * semiMinorAxis), 0, 1);
        Transform.LocalScale = new(float.Lerp(maxScale, minScale, depth));
    }

    public void ApplyDepthSorting(float yPos) => _particleSysRender?.setSortLayer(SortingLayers.Id(yPos < 0 ? frontLayerName : backLayerName));

    /// <summary>Leans a place on the way as the ellipse leans.</summary>
    public virtual Vector2 ApplyOrbitRotation(Vector2 position) =>
        orbitTiltAngle == 0 ? position : Vector2.Transform(position, Matrix3x2.CreateRotation(float.DegreesToRadians(orbitTiltAngle)));

    protected override void Prepared() => FindLoop();

    protected override void Created() => FindLoop();

    protected override void Disabled()
    {
        loopEffect?.ActiveSelf = false;
        finishEffect?.ActiveSelf = false;
        IsActive = false;
        _loopDelay = 0;
    }

    private void FindLoop()
    {
        if (loopEffect != null) _particleSysRender ??= new ParticleSysRender(loopEffect);
    }
}
