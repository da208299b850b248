namespace Yearlight.Data.Effects;

/// <summary>Everything that one effect does when it is played.</summary>
public sealed class EffectParam
{
    /// <summary>The name under which data files refer to the effect.</summary>
    public string id { get; set; } = "";

    /// <summary>What is shown; without it only the side effects play.</summary>
    public Template? prefab { get; set; }

    /// <summary>Shown instead when the effect faces left.</summary>
    public Template? prefabFlip { get; set; }

    /// <summary>Worn by the target for the hold time.</summary>
    public Material? material { get; set; }

    /// <summary>Seconds; 0 and less plays until it is ended.</summary>
    public float holdTime { get; set; } = 2;

    public bool ignoreTimeScale { get; set; }

    /// <summary>Copies made before the fight.</summary>
    public int cacheAmount { get; set; }

    public SoundClip? sound { get; set; }
    public float volume { get; set; } = 1;
    public ShakeStrengh shake { get; set; }
    public ShakeStrengh shakeFloor { get; set; }

    /// <summary>Seconds for which the world stands still.</summary>
    public float freeze { get; set; }

    /// <summary>Seconds of slow motion.</summary>
    public float slowDown { get; set; }

    /// <summary>A divisor: 2 is half speed.</summary>
    public float slowDownRate { get; set; } = 2;

    public bool followDirect { get; set; }
    public bool isBackGround { get; set; }
    public ShineStrengh shine { get; set; }
    public Colour shineColor { get; set; } = Colour.White;
    public bool darkShine { get; set; }
    public LightEffectType lightEffectType { get; set; }
    public float lightEffecTime { get; set; }

    /// <summary>Seconds for which the camera looks at the target.</summary>
    public float cameraFocus { get; set; }

    public bool followTarget { get; set; }
    public MapMaterialEffectType mapMaterial { get; set; }
    public VolumeEffectSetVO volumeEffect { get; set; } = new();

    /// <summary>Another definition with the same values; what they refer to is shared.</summary>
    public EffectParam Clone() => (EffectParam)MemberwiseClone();

    public override string ToString() => id;
}
