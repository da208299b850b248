namespace Yearlight.Platform.Tweening;

/// <summary>How a movement spreads over its time.</summary>
public enum Ease
{
    /// <summary>Nothing chosen: fast first, then soft.</summary>
    Unset = 0,
    Linear,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InSine,
    OutSine,
    InOutSine,
    InBack,
    OutBack,
    InOutBack,
    OutElastic,

    /// <summary>There at once, then soft towards the end.</summary>
    OutFlash,
}
