using Yearlight.Data.Effects;
using Yearlight.Engine;
using Yearlight.Platform.Drawing.Screen;

namespace Yearlight.Battle.View.Volumes;

/// <summary>One effect over the picture, from its request until it has faded.</summary>
internal sealed class VolumeEffectMain(PostVolume volume)
{
    private VolumeEffectDefine? _define;
    private VolumeEffectVO _request;
    private Fade _fade;

    /// <summary>Higher ones are shown; of one priority the later one.</summary>
    public (int Class, int Index) Rank { get; private set; }

    public VolumeLayer Layer => _request.layer;

    /// <summary>Chosen to be seen.</summary>
    public bool IsShown { get; set; }

    public bool IsFree => _define == null;

    public void Ask(VolumeEffectDefine define, in VolumeEffectVO request, int index)
    {
        (_define, _request, Rank) = (define, request, (request.priority, index));
        bool own = request.overrideTime;
        _fade.Start(own ? request.inTime : define.fadInTime, own ? request.holdTime : define.holdTime, own ? request.outTime : define.fadOutTime);
        IsShown = false;
    }

    /// <summary>One display frame; false when it has faded.</summary>
    public bool Render(Cameras.CameraCtrl camera)
    {
        if (!volume.IsEnabled) Show(camera);
        bool ignoresTime = _request.overrideTime ? _request.ingoreTimescale : _define!.ingoreTimeScale;
        volume.Speed = ignoresTime ? 1 : (float)GameUtils.getGameTimeScale();
        _fade.Move(GameHost.I.Clock.DisplayDelta * volume.Speed);
        volume.Weight = _fade.Strength * _define!.weight;
        return !_fade.IsDone;
    }

    public void Free()
    {
        _define = null;
        IsShown = false;
        volume.IsEnabled = false;
        volume.Profile = null;
    }

    private void Show(Cameras.CameraCtrl camera)
    {
        volume.Profile = _define!.MakeProfile();
        volume.Priority = Rank.Class;
        volume.OnlyStage = Layer == VolumeLayer.MAP;
        volume.IsEnabled = true;
        if (!_define.supportPosition) return;
        Vector2 centre = camera.GetCameraViewport(new Vector3(_request.position, 0));
        foreach (PostEffect effect in volume.Profile.Effects) effect.Centre = centre;
    }
}
