namespace Yearlight.Platform.Ui;

/// <summary>The clips of a screen by name, of which one plays at a time, on display time. Add it to the node that it belongs to.</summary>
public sealed class UiClips : UiNode
{
    private readonly Dictionary<string, UiClip> _clips = [];
    private UiClip? _playing;
    private float _time;
    private int _nextEvent;

    /// <summary>Name of the clip that was started last; empty before the first one.</summary>
    public string State { get; private set; } = "";

    public bool IsPlaying => _playing != null;

    public UiClip this[string name]
    {
        set => _clips[name] = value;
    }

    /// <summary>Plays a clip from its start; the pose of its first moment is set at once.</summary>
    public void Play(string name)
    {
        State = name;
        _playing = _clips.TryGetValue(name, out UiClip? clip) ? clip : throw new ArgumentException($"No clip is called \"{name}\".");
        (_time, _nextEvent) = (0, 0);
        clip.Show(0);
    }

    protected override void DisplayFrame()
    {
        if (_playing is not { } clip) return;
        _time += GameHost.I.Clock.DisplayDelta;
        clip.Show(_time);
        // An event may start the next clip, whose turn comes with the next frame.
        while (_playing == clip && clip.IsDue(_nextEvent, _time)) clip.Call(_nextEvent++);
        if (_playing != clip || _time < clip.Seconds) return;
        if (clip.Loops) (_time, _nextEvent) = (_time % clip.Seconds, 0);
        else _playing = null;
    }
}
