namespace Yearlight.Battle.Clips;

/// <summary>The local pose that a drawn body had at its set-up; every new clip starts from it.</summary>
internal readonly struct RestPose(Transform transform)
{
    private readonly Transform? _transform = transform;
    private readonly Vector3 _position = transform.LocalPosition;
    private readonly Vector3 _scale = transform.LocalScale;
    private readonly float _rotation = transform.LocalRotation;

    public void Restore()
    {
        if (_transform == null) return;
        _transform.LocalPosition = _position;
        _transform.LocalScale = _scale;
        _transform.LocalRotation = _rotation;
    }
}
