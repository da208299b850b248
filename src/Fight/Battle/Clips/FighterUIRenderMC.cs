/*
 * Keeps the clock, request and clip of one menu figure and samples the pose straight onto the
 * animator's owner. A play resolves its request through ClipSet, sets the window in runParam and
 * puts the clock at its start; each Render then advances it by the display delta, loops or
 * finishes at the end, and draws. Until a play succeeds, and after Destroy, Render does nothing.
 */
namespace Yearlight.Battle.Clips;

/// <summary>Plays the clips of a figure in a menu: in display time, whatever a fight does, and drawn in the same call.</summary>
public sealed class FighterUIRenderMC
{
    [NotState] private readonly ClipSet _clips = new();
    private readonly RestPose _restPose;
    private Animator? _mc;
    private PlayParam? _playingParam;
    private Clip? _curAnimationClip;
    private float _curRenderTime;
    private bool _isStopped;

    public FighterUIRenderMC(Animator? mc, Component? spriteRenderer = null)
    {
        if (mc == null)
        {
            Log.Error("animator is null!");
            return;
        }
        _mc = mc;
        if (spriteRenderer != null) _restPose = new RestPose(spriteRenderer.Transform);
        _clips.Take(mc);
    }

    public bool isPlayFinish { get; private set; }

    public PlayParam? getCurrentPlayParam() => _playingParam;

    public string? getCurrentStateName() => _playingParam?.stateName;

    public Clip? getCurrentAnimationClip() => _curAnimationClip;

    public List<Clip> getAllAnimates() => _clips.All();

    public bool hasAnimate(string? stateName) => _clips.Has(stateName);

    public void play(Clip clip, bool loop, PlayParamEvent? onPlayFinish) => play(ClipSet.Request(clip, loop, onPlayFinish));

    public void play(string stateName, bool loop, PlayParamEvent? onPlayFinish)
    {
        if (_clips.Request(stateName, loop, onPlayFinish) is { } param) play(param);
    }

    /// <summary>Starts a request, also the one that plays already.</summary>
    public void play(PlayParam? param)
    {
        // A refused request leaves the current play as it is.
        if (_clips.Resolve(param) is not { } clip) return;
        // Undoes what the last clip moved; without a renderer the default RestPose does nothing.
        _restPose.Restore();
        _playingParam = param!;
        _curAnimationClip = clip;
        // With no label lookup a named frame gives 0: as a start the clip's start, as an end the
        // whole clip. Frame 30 at 60 fps gives 0.5.
        param!.runParam.init(clip.FrameRate, param.startFrame.TimeIn(clip, names: null), param.endFrame.TimeIn(clip, names: null));
        isPlayFinish = false;
        _isStopped = false;
        _curRenderTime = (float)param.runParam.startTime;
    }

    /// <summary>Plays another clip in the manner of the one playing.</summary>
    public void continuePlay(string stateName) => play(ClipSet.Continue(_playingParam, stateName));

    /// <summary>Holds the pose until the next play.</summary>
    public void stopCurrentAnimate() => _isStopped = true;

    /// <summary>One display frame.</summary>
    public void Render()
    {
        if (_isStopped || _curAnimationClip == null || _playingParam is not { isPlay: true } play || (isPlayFinish && !play.isLoop)) return;
        _curRenderTime += GameHost.I.Clock.DisplayDelta;
        float end = play.runParam.endTime > Fix64.Zero ? (float)play.runParam.endTime : _curAnimationClip.Length;
        if (_curRenderTime >= end)
        {
            // Time past the end is dropped, not carried into the next round.
            if (play.isLoop) _curRenderTime = (float)play.runParam.startTime;
            else
            {
                // Set before the callback, which may start another play: that play clears the
                // flag, and renderView below already draws its clip.
                isPlayFinish = true;
                play.onPlayFinish?.Invoke();
            }
        }
        renderView();
    }

    public void renderView()
    {
        if (_mc != null) _curAnimationClip?.Sample(_mc.Owner, _curRenderTime);
    }

    public void Destroy()
    {
        _clips.Clear();
        _playingParam = null;
        _curAnimationClip = null;
        _mc = null;
    }
}
