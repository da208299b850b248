using Yearlight.Engine;
using Yearlight.Fighters;

namespace Yearlight.Battle.Clips;

/// <summary>
/// Plays the clips of a fighter on the fight's time. Each logic frame gives a window of clip time, from which frame areas and
/// events follow; the picture only samples the clock. Order of a logic frame: <see cref="Render"/>, whatever the window
/// holds, <see cref="RenderAfter"/>.
/// </summary>
public sealed class GameRenderMC
{
    [NotState] private readonly ClipSet _clips = new();
    private readonly GameRenderResult _renderResult = new();
    private readonly LastRenderParam _lastRenderParam = new();
    private IGameSprite? _gameSprite;
    private Animator? _mc;
    private RestPose _restPose;
    private PlayParam? _playingParam;
    private Clip? _curAnimationClip;
    private Fix64 _curRenderTime;
    private StopStatus _stopStatus;
    private Fix64 _stopTime;

    public GameRenderMC(Animator? mc, Component? spriteRenderer = null, IGameSprite? gameSprite = null) =>
        init(mc, spriteRenderer, gameSprite);

    /// <summary>A play has replaced the clip by another one.</summary>
    public Action? onChangeAnimate;

    /// <summary>The time of a frame label in a clip, or -1: set by whoever knows the labels.</summary>
    public Func<string, string, Fix64>? frameLabels;

    /// <summary>A play that does not loop has reached its end.</summary>
    public bool isPlayFinish { get; private set; }

    /// <summary>Set by each play; whoever acts on it clears it.</summary>
    public bool justStartPlay { get; set; }

    public Component? spriteRenderer { get; private set; }

    /// <summary>Takes the animator's clips and switches its own playback off.</summary>
    public void init(Animator? mc, Component? renderer, IGameSprite? gameSprite)
    {
        if (mc == null)
        {
            Log.Error("animator is null!");
            return;
        }

        _mc = mc;
        _gameSprite = gameSprite;
        spriteRenderer = renderer;
        _restPose = renderer == null ? default : new RestPose(renderer.Transform);
        _clips.Take(mc);
    }

    public void Destroy()
    {
        _playingParam?.ReturnPool();
        _playingParam = null;
        _curAnimationClip = null;
        _lastRenderParam.Clear();
        _clips.Clear();
        _mc = null;
    }

    public Fix64 getCurRenderTime() => _curRenderTime;

    public void setCurRenderTime(Fix64 time) => _curRenderTime = time;

    public PlayParam? getCurrentPlayParam() => _playingParam;

    public void setCurrentPlayParam(PlayParam? param) => _playingParam = param;

    public string? getCurrentStateName() => _playingParam?.stateName;

    public Clip? getCurrentAnimationClip() => _curAnimationClip;

    public string? getCurrentClipName() => _curAnimationClip?.Name;

    public int getAnimateCount() => _clips.Count;

    /// <summary>A new list of all clips, in their order.</summary>
    public List<Clip> getAllAnimates() => _clips.All();

    public Clip? getAnimateClip(int index) => _clips.At(index);

    public bool hasAnimate(string? stateName) => _clips.Has(stateName);

    public bool hasAnimate(PlayParam param) => _clips.Has(param.stateName);

    public void play(Clip clip, bool loop, PlayParamEvent? onPlayFinish) => play(ClipSet.Request(clip, loop, onPlayFinish));

    public void play(string stateName, bool loop, PlayParamEvent? onPlayFinish)
    {
        if (_clips.Request(stateName, loop, onPlayFinish) is { } param) play(param);
    }

    /// <summary>
    /// Starts a request at its start frame and owns it from then on. A request equal to the one playing changes nothing,
    /// unless it forces the play.
    /// </summary>
    public void play(PlayParam? param)
    {
        if (param is { forcePlay: false } && _playingParam != null && param.Equals(_playingParam))
        {
            if (param != _playingParam) param.ReturnPool();
            return;
        }
        if (_clips.Resolve(param) is not { } clip) return;

        prepairToPlay();
        if (_curAnimationClip != null && _curAnimationClip != clip) onChangeAnimate?.Invoke();
        if (_playingParam != param) _playingParam?.ReturnPool();
        _playingParam = param!;
        _curAnimationClip = clip;
        _playingParam.runParam.init(clip.FrameRate, frameToTime(param!.startFrame), frameToTime(param.endFrame));

        isPlayFinish = false;
        justStartPlay = true;
        GoOn();
        _curRenderTime = _playingParam.runParam.startTime;
        _renderResult.renderTimes = 0;
    }

    /// <summary>Plays another clip in the manner of the one playing.</summary>
    public void continuePlay(string stateName) => play(ClipSet.Continue(_playingParam, stateName));

    /// <summary>One logic frame of the clock. Nothing is answered while the clock rests: then no later step of the frame runs.</summary>
    public GameRenderResult? Render()
    {
        Fix64 delta = _gameSprite != null ? GameUtils.getFixedGameDeltaTime(_gameSprite) : GameUtils.getFixedGameDeltaTime();
        if (delta == Fix64.Zero || IsHeld(delta)) return null;
        if (_curAnimationClip == null || _playingParam is not { isPlay: true } play || (!play.isLoop && isPlayFinish)) return null;

        _renderResult.clipName = _curAnimationClip.Name;
        _renderResult.startTime = _curRenderTime;
        _renderResult.paramFrameEvents = play.runParam.getFrameEvents();
        _curRenderTime += delta;
        Fix64 end = End(play);
        _renderResult.isEndFrame = _curRenderTime >= end;
        _renderResult.endTime = _renderResult.isEndFrame ? end : _curRenderTime;
        _renderResult.renderTimes++;
        return _renderResult;
    }

    /// <summary>Loops or finishes the play that is on now: an event of the frame may have started another one.</summary>
    public void RenderAfter()
    {
        if (_playingParam is not { } play || _curAnimationClip == null || _curRenderTime < End(play)) return;
        if (play.isLoop)
        {
            _curRenderTime = play.runParam.startTime;
            return;
        }

        isPlayFinish = true;
        play.onPlayFinish?.Invoke();
    }

    /// <summary>Shows the pose at the clock's time, if it has moved.</summary>
    public void renderView()
    {
        if (_curAnimationClip == null || _mc == null)
        {
            _lastRenderParam.Clear();
            return;
        }

        if (_lastRenderParam.clipName == _curAnimationClip.Name && _lastRenderParam.time == _curRenderTime) return;
        _curAnimationClip.Sample(_mc.Owner, (float)_curRenderTime);
        _lastRenderParam.clipName = _curAnimationClip.Name;
        _lastRenderParam.time = _curRenderTime;
    }

    /// <summary>Holds the clock for some time of the fight; 0 or less holds it until the next play.</summary>
    public void stopCurrentAnimate(Fix64 stopTime)
    {
        _stopStatus = stopTime > Fix64.Zero ? StopStatus.StopByTime : StopStatus.Stop;
        _stopTime = stopTime;
    }

    public void jumpFrame(string frame, bool stopResume)
    {
        if (_curAnimationClip == null) return;
        _curRenderTime = frameToTime(frame);
        if (stopResume) GoOn();
    }

    public Fix64 frameToTime(ClipFrame frame) => frame.TimeIn(_curAnimationClip, frameLabels);

    /// <summary>Puts the drawn body back to the pose of its set-up.</summary>
    public void prepairToPlay() => _restPose.Restore();

    public GameRenderMCSyncData GetSyncData() => new()
    {
        curRenderTime = _curRenderTime,
        PlayParam = _playingParam?.Clone(),
        renderResult = _renderResult.Clone(),
        lastRenderParam = _lastRenderParam.Clone(),
    };

    /// <summary>Takes a snapshot's clock and a copy of its request, so that the snapshot can be used again.</summary>
    public void UpdateBySyncData(GameRenderMCSyncData data)
    {
        _curRenderTime = data.curRenderTime;
        if (_playingParam != data.PlayParam) _playingParam?.ReturnPool();
        _playingParam = data.PlayParam?.Clone();
        if (_playingParam is { } play && _clips.Resolve(play) is { } clip)
        {
            _curAnimationClip = clip;
            play.runParam.init(clip.FrameRate, frameToTime(play.startFrame), frameToTime(play.endFrame));
            isPlayFinish = !play.isLoop && _curRenderTime >= End(play);
        }
        if (data.renderResult != null) _renderResult.SetFrom(data.renderResult);
        if (data.lastRenderParam != null) _lastRenderParam.SetFrom(data.lastRenderParam);
    }

    private bool IsHeld(Fix64 delta)
    {
        if (_stopStatus == StopStatus.StopByTime && (_stopTime -= delta) <= Fix64.Zero) GoOn();
        return _stopStatus != StopStatus.None;
    }

    /// <summary>Nothing of a past hold is left: what two machines compute has to be equal to the last number.</summary>
    private void GoOn() => (_stopStatus, _stopTime) = (StopStatus.None, Fix64.Zero);

    private Fix64 End(PlayParam play) =>
        play.runParam.endTime > Fix64.Zero ? play.runParam.endTime : (Fix64)_curAnimationClip!.Length;
}
