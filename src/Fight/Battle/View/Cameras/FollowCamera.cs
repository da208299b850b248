namespace Yearlight.Battle.View.Cameras;

/// <summary>Moves a camera after its targets, keeps them all in view and stays inside the stage.</summary>
public sealed class FollowCamera(Camera camera)
{
    /// <summary>Half the height at which a fight starts: 17 units across.</summary>
    public const float StartSize = 4.78f;

    /// <summary>Room beside the outermost targets, together, and above the highest one.</summary>
    private static readonly Vector2 Margin = new(5, 0.5f);

    private const float FighterHeight = 2.1f, UsualAspect = 16 / 9f;

    /// <summary>Between the middle and the edges, in half heights: the gauges of a fight end there, and feet are still seen there.</summary>
    private const float Gauges = 0.7f, Feet = 0.92f;

    /// <summary>Somebody is about to leave the picture: the camera then lags behind by no more than this.</summary>
    private const float Hurry = 0.03f;

    private readonly List<Transform> _targets = [];
    private readonly CameraShake _shake = new();
    private Spring _x, _y, _zoom;
    private float _fromSize, _toSize, _sizeSeconds, _sizeTime;

    /// <summary>About the seconds that the camera lags behind.</summary>
    public Vector2 FollowSmoothness { get; set; } = new(0.1f, 0.1f);

    public Vector2 FollowOffset { get; set; }

    /// <summary>Chooses its size so that all targets are seen.</summary>
    public bool ZoomsToFit { get; set; } = true;

    public float MaxZoomIn { get; set; } = 1.2f;
    public float MaxZoomOut { get; set; } = 1.18f;
    public float ZoomInSmoothness { get; set; } = 0.1f;
    public float ZoomOutSmoothness { get; set; } = 0.1f;

    public bool UsesLeft { get; set; }
    public bool UsesRight { get; set; }
    public bool UsesBottom { get; set; }
    public float Left { get; set; }
    public float Right { get; set; }

    /// <summary>The lowest place that the picture may show.</summary>
    public float Bottom { get; set; }

    /// <summary>Where fighters stand. Whoever is followed alone has to see who waits for him there.</summary>
    public float Floor { get; set; }

    public IReadOnlyList<Transform> Targets => _targets;

    public void AddTarget(Transform target) => _targets.Add(target);

    public void RemoveAllTargets() => _targets.Clear();

    /// <summary>Changes its size over some seconds, fast at first.</summary>
    public void ChangeSize(float size, float seconds)
    {
        (_fromSize, _toSize, _sizeSeconds, _sizeTime) = (camera.OrthographicSize, size, seconds, 0);
        if (seconds <= 0) camera.OrthographicSize = size;
    }

    public void Shake(int preset) => _shake.Shake(preset);

    public void ShakeOn(int preset) => _shake.ShakeOn(preset);

    public void StopShake(float fadeSeconds) => _shake.Stop(fadeSeconds);

    /// <summary>Stands at once where it would come to rest.</summary>
    public void Jump()
    {
        camera.OrthographicSize = ZoomsToFit && _targets.Count > 0 ? FittingSize() : StartSize;
        camera.Transform.LocalPosition = Bounded(Wanted());
        _x.Rest();
        _y.Rest();
        _zoom.Rest();
    }

    public void Move(float seconds)
    {
        _targets.RemoveAll(static target => !target.Owner.Exists);
        float mostLag = IsLosingSomebody() ? Hurry : float.MaxValue;
        MoveSize(seconds, mostLag);
        Vector3 at = camera.Transform.LocalPosition;
        if (_targets.Count > 0)
        {
            Vector3 wanted = Bounded(Wanted());
            Vector2 lag = Vector2.Min(FollowSmoothness, new Vector2(mostLag));
            at = new Vector3(_x.Follow(at.X, wanted.X, lag.X, seconds), _y.Follow(at.Y, wanted.Y, lag.Y, seconds), at.Z);
        }
        camera.Transform.LocalPosition = Bounded(at);
        camera.Shake = _shake.Move(seconds);
    }

    private bool IsLosingSomebody()
    {
        if (!ZoomsToFit || _targets.Count == 0) return false;
        (Vector2 low, Vector2 high) = Extent();
        Vector3 middle = camera.Transform.LocalPosition;
        float size = camera.OrthographicSize, across = size * camera.Aspect;
        return high.Y + FighterHeight > middle.Y + Gauges * size || low.Y < middle.Y - Feet * size
            || low.X < middle.X - across || high.X > middle.X + across;
    }

    private void MoveSize(float seconds, float mostLag)
    {
        if (_sizeTime < _sizeSeconds)
        {
            _sizeTime += seconds;
            float left = 1 - Math.Clamp(_sizeTime / _sizeSeconds, 0, 1);
            camera.OrthographicSize = float.Lerp(_toSize, _fromSize, left * left * left);
        }
        else if (ZoomsToFit && _targets.Count > 0)
        {
            float size = camera.OrthographicSize, fitting = FittingSize();
            camera.OrthographicSize = _zoom.Follow(size, fitting, fitting < size ? ZoomInSmoothness : MathF.Min(ZoomOutSmoothness, mostLag), seconds);
        }
    }

    private float FittingSize()
    {
        (Vector2 low, Vector2 high) = Extent();
        Vector2 room = high - low + Margin;
        float widest = StartSize * MaxZoomOut * MathF.Max(1, UsualAspect / camera.Aspect);      // a narrow window shows as much of the floor
        return Math.Clamp(MathF.Max(room.X / (2 * camera.Aspect), (room.Y + FighterHeight) / (Gauges + Feet)), StartSize / MaxZoomIn, widest);
    }

    /// <summary>
    /// Standing fighters have the floor on the picture's floor line. The camera rises with those in the air,
    /// but less than they do, so that the one on the floor stays in view. Who flies high does so below the gauges, where there is room.
    /// </summary>
    private Vector3 Wanted()
    {
        (Vector2 low, Vector2 high) = Extent();
        float size = camera.OrthographicSize;
        float middle = size * Platform.Drawing.Painting.View.FloorLine + 0.6f * low.Y + 0.2f * (high.Y - low.Y);
        middle = MathF.Max(middle, MathF.Min(high.Y + FighterHeight - Gauges * size, low.Y + Feet * size));
        return new Vector3((low.X + high.X) / 2 + FollowOffset.X, middle + FollowOffset.Y, camera.Transform.LocalPosition.Z);
    }

    private (Vector2 Low, Vector2 High) Extent()
    {
        if (_targets.Count == 0) return default;
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (Transform target in _targets)
        {
            Vector3 place = target.Position;
            low = Vector2.Min(low, new Vector2(place.X, place.Y));
            high = Vector2.Max(high, new Vector2(place.X, place.Y));
        }
        if (ZoomsToFit && _targets.Count == 1) low.Y = MathF.Min(low.Y, Floor);
        return (low, high);
    }

    /// <summary>
    /// A stage narrower than the picture is shown about its middle. The floor never lies above its line: it is painted down to there.
    /// </summary>
    private Vector3 Bounded(Vector3 place)
    {
        float halfHeight = camera.OrthographicSize, halfWidth = halfHeight * camera.Aspect;
        if (UsesLeft && UsesRight && Right - Left < 2 * halfWidth) place.X = (Left + Right) / 2;
        else
        {
            if (UsesLeft) place.X = MathF.Max(place.X, Left + halfWidth);
            if (UsesRight) place.X = MathF.Min(place.X, Right - halfWidth);
        }
        if (UsesBottom) place.Y = MathF.Max(place.Y, MathF.Max(Bottom + halfHeight, halfHeight * Platform.Drawing.Painting.View.FloorLine));
        return place;
    }
}
