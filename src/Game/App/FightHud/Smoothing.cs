namespace Yearlight.App.FightHud;

/// <summary>Lets a bar glide to its value: critically damped, so it neither jumps nor swings.</summary>
public struct Smoothing
{
    private float _velocity;

    /// <summary>One step of 1/60 s towards the target. It moves at most by about the square of the smooth time.</summary>
    public float Step(float current, float target, float smoothTime)
    {
        if (current == target) return target;
        float time = MathF.Max(0.0001f, smoothTime), omega = 2 / time;
        float decay = 1 / (1 + omega + 0.48f * omega * omega + 0.235f * omega * omega * omega);
        float limit = smoothTime * time, change = Math.Clamp(current - target, -limit, limit), aim = current - change;
        float pull = _velocity + omega * change;
        _velocity = (_velocity - omega * pull) * decay;
        float next = aim + (change + pull) * decay;
        if (target - current > 0 != next > target) return next;
        _velocity = 0;
        return target;
    }
}
