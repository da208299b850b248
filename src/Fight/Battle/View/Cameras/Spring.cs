namespace Yearlight.Battle.View.Cameras;

/// <summary>A value that follows another one without overshooting, alike at every display rate.</summary>
internal struct Spring
{
    /// <summary>Nobody sees a way, or a speed, that is smaller: it comes to rest.</summary>
    private const float Least = 0.0005f;

    private float _speed;

    /// <summary>Moves on for some seconds; the lag is about the time that it stays behind.</summary>
    public float Follow(float from, float to, float lag, float seconds)
    {
        if (lag <= 0.0001f || (MathF.Abs(from - to) < Least && MathF.Abs(_speed) < Least))
        {
            _speed = 0;
            return to;
        }

        float pull = 2 / lag, decay = MathF.Exp(-pull * seconds), gap = from - to, push = (_speed + pull * gap) * seconds;
        _speed = (_speed - pull * push) * decay;
        return to + (gap + push) * decay;
    }

    public void Rest() => _speed = 0;
}
