using Yearlight.Data.Effects;

namespace Yearlight.Data.Events;

/// <summary>Plays an effect, and whatever else the picture does.</summary>
public sealed class EffectEventParam : BaseEventParam
{
    /// <summary>The page that an authoring tool shows; a fight reads them all.</summary>
    public EffectEvetEditType editType { get; set; }

    public EffectParam? effect { get; set; }

    /// <summary>From the fighter, x in its facing.</summary>
    public Vector2 effectOffset { get; set; }
    public bool flipDirect { get; set; }
    public bool overrideHoldTime { get; set; }
    public float holdTime { get; set; } = 2;

    /// <summary>What of the effect is left on.</summary>
    public EffectEnableOptions enableOptions { get; set; } = EffectEnableOptions.All;

    public CustomChecker ignoreTimeScale { get; set; }

    /// <summary>Running effects of these kinds end.</summary>
    public List<EffectRunType> endEffects { get; set; } = [];

    public SlowDownSetVO slowDown { get; set; } = new();
    public ShineEffectSetVO shine { get; set; } = new();
    public LightEffectSetVO light { get; set; } = new();
    public ShakeEffectSetVO shake { get; set; } = new();
    public CameraEffectSetVO camera { get; set; } = new();
    public bool walk { get; set; }
    public bool dash { get; set; }
    public TailEffectSetVO tail { get; set; } = new();
    public BishaChecker bisha { get; set; }

    /// <summary>Starts or ends the show of a transformation.</summary>
    public CustomChecker veltor { get; set; }
    public VolumeEffectSetVO volumeEffect { get; set; } = new();
    public MapEffectSetVO mapEffect { get; set; } = new();

    /// <summary>The effect as this event plays it, made when it is first needed.</summary>
    [field: NonSerialized]
    internal EffectParam? RunTime { get; set; }
}
