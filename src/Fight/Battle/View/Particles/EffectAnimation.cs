using Yearlight.Battle.Clips;
using Yearlight.Engine;
using Yearlight.Fighters;

namespace Yearlight.Battle.View.Particles;

/// <summary>Plays the first clip below its object in the time of its owner, or of the fight.</summary>
public sealed class EffectAnimation : Component
{
    private Animator? _animator;
    private float _curRenderTime;
    private bool _playFinished;

    /// <summary>Whose time drives the clip.</summary>
    public IGameSprite? owner { get; set; }

    public bool loopPlay { get; set; }

    /// <summary>The object goes off when the clip is over.</summary>
    public bool inActiveOnFinish { get; set; } = true;

    protected override void Enabled()
    {
        _animator ??= Owner.Find<Animator>();
        if (_animator != null) _animator.PlaysItself = false;
        _playFinished = false;
        _curRenderTime = 0;
    }

    protected override void DisplayFrame()
    {
        if (_playFinished || _animator is not { Clips: [var clip, ..] }) return;
        _curRenderTime += owner != null ? GameUtils.getGameDeltaTime(owner) : GameUtils.getGameDeltaTime();
        if (_curRenderTime > clip.Length)
        {
            if (!loopPlay)
            {
                _playFinished = true;
                if (inActiveOnFinish) Owner.ActiveSelf = false;
                return;
            }
            _curRenderTime = 0;
        }
        clip.Sample(_animator.Owner, _curRenderTime);
    }
}
