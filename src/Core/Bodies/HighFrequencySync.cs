using System.Numerics;
using Yearlight.Platform.Loop;

namespace Yearlight.Core.Bodies;

/// <summary>
/// Makes a smooth path of the steps of a body. When logic frames come late it can run ahead along the measured velocity;
/// by default it only glides after the last known place, faster the older that is.
/// </summary>
public sealed class HighFrequencySync(Clock clock)
{
    public float logicFrameRate = 30;

    /// <summary>Smoothing time in seconds.</summary>
    public float smoothFactor = 0.05f;

    /// <summary>Runs ahead while the body is faster than the threshold.</summary>
    public bool enableVelocityExtrapolation;
    public float extrapolationSpeedThreshold = 50;
    public float extrapolationFactor = 0.5f;
    public float maxExtrapolationTime = 0.33f;

    /// <summary>Runs ahead when a logic frame is later than this share of its interval.</summary>
    public bool enableTimeBasedPrediction;
    public float predictionThreshold = 0.5f;

    private Vector3 _logicalPosition;
    private Vector3 _lastLogicalPosition;
    private double _lastLogicTime;
    private Vector3 _renderPosition;
    private Vector3 _velocityRef;
    private Vector3 _currentVelocity;
    private bool _lastIsExtrapolating;

    /// <summary>Where to draw the body.</summary>
    public Vector3 CurrentPosition => _renderPosition;

    /// <summary>Units per second, over the last two logic frames.</summary>
    public Vector3 CurrentVelocity => _currentVelocity;

    public void Initialize(Vector3 startPosition) => Teleport(startPosition);

    public void Teleport(Vector3 newPosition)
    {
        _logicalPosition = _lastLogicalPosition = _renderPosition = newPosition;
        _velocityRef = _currentVelocity = Vector3.Zero;
        _lastLogicTime = clock.FixedTime;
    }

    /// <summary>The place after a logic frame.</summary>
    public void UpdateLogic(Vector3 newPosition)
    {
        _currentVelocity = (newPosition - _lastLogicalPosition) / Clock.FixedDelta;
        _lastLogicalPosition = _logicalPosition;
        _logicalPosition = newPosition;
        _lastLogicTime = clock.FixedTime;
    }

    /// <summary>Moves on by one display frame.</summary>
    public void UpdateRender()
    {
        float elapsed = (float)(clock.Time - _lastLogicTime), interval = 1 / logicFrameRate;
        Vector3 target = _logicalPosition;
        bool extrapolating = enableVelocityExtrapolation && _currentVelocity.Length() > extrapolationSpeedThreshold;
        if (extrapolating)
            target += _currentVelocity * (Math.Min(elapsed, maxExtrapolationTime) * extrapolationFactor);
        else
        {
            if (enableTimeBasedPrediction && elapsed > interval * predictionThreshold) target += _currentVelocity * elapsed;
            if (_lastIsExtrapolating)
            {
                SnapBack();
                return;
            }
        }

        float smoothTime = CalculateDynamicSmooth(elapsed, interval) * (extrapolating ? 0.3f : 1);
        _renderPosition = SmoothDamp(_renderPosition, target, smoothTime, clock.DisplayDelta);
        _lastIsExtrapolating = extrapolating;
    }

    /// <summary>From most of the smoothing time right after a logic frame to a fifth of it when the next one is due.</summary>
    public float CalculateDynamicSmooth(float elapsedTime, float logicInterval)
    {
        float progress = Math.Clamp(elapsedTime / logicInterval, 0, 1);
        return float.Lerp(smoothFactor * 0.8f, smoothFactor * 0.2f, progress);
    }

    private void SnapBack()
    {
        _lastIsExtrapolating = false;
        _renderPosition = _logicalPosition;
        _velocityRef = Vector3.Zero;
    }

    /// <summary>One step of a critically damped spring, which never swings past its target.</summary>
    private Vector3 SmoothDamp(Vector3 current, Vector3 target, float smoothTime, float step)
    {
        float omega = 2 / Math.Max(0.0001f, smoothTime), x = omega * step;
        float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        Vector3 change = current - target;
        Vector3 pull = (_velocityRef + omega * change) * step;
        _velocityRef = (_velocityRef - omega * pull) * decay;

        Vector3 result = target + (change + pull) * decay;
        if (Vector3.Dot(target - current, result - target) <= 0) return result;
        _velocityRef = Vector3.Zero;
        return target;
    }
}
