using Yearlight.Data.Bindings;
using Yearlight.Engine.Models;

namespace Yearlight.Engine.Settings;

/// <summary>The player's settings. There is one record; a saved one is copied into it.</summary>
public sealed class GameSettingModel
{
    private const string AutoRatio = "AUTO";

    public string version { get; set; } = GlobalModel.Version;

    /// <summary>Whether the last <see cref="LoadSave"/> took a saved record.</summary>
    public static bool SAVE_LOADED { get; set; }

    public float mainVolume { get; set; } = 1;
    public float bgmVolume { get; set; } = 1;
    public float sfxVolume { get; set; } = 1;
    public float voiceVolume { get; set; } = 1;

    /// <summary>For the next games; so are the three below.</summary>
    public int comLevel { get; set; } = 1;
    public int roundTime { get; set; } = 60;
    public float lifeRate { get; set; } = 1;
    public bool infinite { get; set; } = true;

    public InputSetParam P1Input { get; set; } = new();
    public InputSetParam P2Input { get; set; } = new();
    public ScreenInputSetParam screenInput { get; set; } = new();

    public string effectLevel { get; set; } = EffectLevel.HIGH;

    /// <summary>Pads rumble.</summary>
    public bool shake { get; set; } = true;
    public bool fullScreen { get; set; }
    public string resolution { get; set; } = "1280x720";

    /// <summary>"AUTO", or the sides of the picture as "16:9".</summary>
    public string screenRatio { get; set; } = AutoRatio;

    /// <summary>0 for as many as the machine can.</summary>
    public int frameRate { get; set; }

    /// <summary>The stronger of the two ways to draw a fight.</summary>
    public bool volmeEffect { get; set; } = true;

    /// <summary>This and the following come from the effect level, never from a save.</summary>
    public bool shadow { get; set; } = true;
    public bool mapEffect { get; set; } = true;
    public bool baseLight { get; set; } = true;
    public bool mapLight { get; set; } = true;

    /// <summary>Least seconds between two plays of the same effect.</summary>
    public float sameEffectGap { get; set; } = 0.05f;

    /// <summary>What a first start begins with.</summary>
    public void InitDefault()
    {
        mainVolume = bgmVolume = sfxVolume = voiceVolume = 1;
        roundTime = 60;
        lifeRate = 1;
        infinite = true;
        DefaultConfigModel usual = GlobalModel.I.defaultConfigModel;
        P1Input.keySet.setFrom(usual.P1InputKeySet);
        P2Input.keySet.setFrom(usual.P2InputKeySet);
        P1Input.joySet.setFrom(usual.GamePadSet);
        P2Input.joySet.setFrom(usual.GamePadSet);
        initDefaultPC();
    }

    /// <summary>Whoever has no whole set of keys or buttons, because his save lacks some, gets the usual one.</summary>
    public void CompleteInput()
    {
        DefaultConfigModel usual = GlobalModel.I.defaultConfigModel;
        foreach ((InputSetParam input, InputSetVO keys) in new[] { (P1Input, usual.P1InputKeySet), (P2Input, usual.P2InputKeySet) })
        {
            if (!input.keySet.AllSetted()) input.keySet.setFrom(keys);
            if (!input.joySet.AllSetted()) input.joySet.setFrom(usual.GamePadSet);
        }
    }

    /// <summary>A desktop: the whole screen and all effects.</summary>
    public void initDefaultPC()
    {
        comLevel = 3;
        effectLevel = EffectLevel.VERY_HIGH;
        resolution = ResolutionUtil.GetCurrentResolution().name;
        fullScreen = true;                      // a window of the screen's size would not fit on it
        volmeEffect = true;
        shake = true;
        screenRatio = AutoRatio;
        frameRate = 0;
    }

    /// <summary>What is saved.</summary>
    public GameSettingModel GetSave() => this;

    /// <summary>Takes a saved record of this version; graphics flags follow from its effect level.</summary>
    public void LoadSave(GameSettingModel? save)
    {
        SAVE_LOADED = false;
        if (save == null || save.version != version) return;
        (mainVolume, bgmVolume, sfxVolume, voiceVolume) = (save.mainVolume, save.bgmVolume, save.sfxVolume, save.voiceVolume);
        (comLevel, roundTime, lifeRate, infinite) = (save.comLevel, save.roundTime, save.lifeRate, save.infinite);
        (effectLevel, frameRate, volmeEffect) = (save.effectLevel ?? effectLevel, save.frameRate, save.volmeEffect);
        (resolution, fullScreen) = (save.resolution, save.fullScreen);
        loadInputSave(P1Input, save.P1Input);
        loadInputSave(P2Input, save.P2Input);
        shake = save.shake;
        if (save.screenInput is { Enable: true }) screenInput = save.screenInput;
        screenRatio = save.screenRatio ?? screenRatio;
        SAVE_LOADED = true;
    }

    /// <summary>Takes only whole sets of keys and of buttons.</summary>
    public void loadInputSave(InputSetParam input, InputSetParam? save)
    {
        if (save?.keySet is { } keys && keys.AllSetted()) input.keySet.setFrom(keys);
        if (save?.joySet is { } buttons && buttons.AllSetted()) input.joySet.setFrom(buttons);
    }
}
