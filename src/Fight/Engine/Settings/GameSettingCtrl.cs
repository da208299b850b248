using System.Globalization;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;

namespace Yearlight.Engine.Settings;

/// <summary>Reads and writes the player's settings by key, and applies them to the machine.</summary>
public static class GameSettingCtrl
{
    private const int UncappedFrameRate = 180;

    /// <summary>Part of the screen that a window may take: its frame and the desktop's bars need room.</summary>
    private const float MostOfScreen = 0.9f;

    /// <summary>The game's own canvas: no window is made narrower to fit.</summary>
    private const int LeastWidth = 1280;

    private static readonly Dictionary<string, Setting> Settings = new()
    {
        ["mainVolume"] = new(s => s.mainVolume, (s, value) => s.mainVolume = Volume(value)),
        ["bgmVolume"] = new(s => s.bgmVolume, (s, value) => s.bgmVolume = Volume(value)),
        ["sfxVolume"] = new(s => s.sfxVolume, (s, value) => s.sfxVolume = Volume(value)),
        ["voiceVolume"] = new(s => s.voiceVolume, (s, value) => s.voiceVolume = Volume(value)),
        ["comLevel"] = new(s => s.comLevel, (s, value) => s.comLevel = Whole(value)),
        ["roundTime"] = new(s => s.roundTime, (s, value) => s.roundTime = Whole(value)),
        ["frameRate"] = new(s => s.frameRate, (s, value) => s.frameRate = Whole(value)),
        ["lifeRate"] = new(s => s.lifeRate, (s, value) => s.lifeRate = Convert.ToSingle(value, CultureInfo.InvariantCulture)),
        ["infinite"] = Flag(s => s.infinite, (s, on) => s.infinite = on),
        ["shake"] = Flag(s => s.shake, (s, on) => s.shake = on),
        ["fullScreen"] = Flag(s => s.fullScreen, (s, on) => s.fullScreen = on),
        ["graphicStrengh"] = Flag(s => s.volmeEffect, (s, on) => s.volmeEffect = on),
        ["effectLevel"] = new(s => s.effectLevel, (s, value) => s.effectLevel = Text(value)),
        ["resolution"] = new(s => s.resolution, (s, value) => s.resolution = Text(value)),
        ["screenRatio"] = new(s => s.screenRatio, (s, value) => s.screenRatio = Text(value)),
    };

    private static readonly Dictionary<string, EffectFlags> Levels = new()
    {
        [EffectLevel.VERY_LOW] = new(1, false, false, false, false, 0.15f),
        [EffectLevel.LOW] = new(1, false, false, false, false, 0.15f),
        [EffectLevel.MEDIUM] = new(1, false, false, true, false, 0.1f),
        [EffectLevel.HIGH] = new(2, false, true, true, false, 0.05f),
        [EffectLevel.VERY_HIGH] = new(2, false, true, true, true, 0.05f),
        [EffectLevel.BEST] = new(3, true, true, true, true, 0.05f),
    };

    /// <summary>What the window was last told; a volume step must not set its size again.</summary>
    private static (IWindow Window, string Resolution, bool FullScreen)? _shown;

    /// <summary>How much the drawing may cost, 0 to 3.</summary>
    public static int qualityLevel { get; private set; } = 2;

    private static GameSettingModel Record => GlobalModel.I.gameSettingModel;

    private static IWindow? Window => GameHost.Current?.Find<IWindow>();

    /// <summary>Numbers and texts as they are, switches as "1" or "0"; nothing for an unknown key.</summary>
    public static object? GetValue(string key) => Settings.TryGetValue(key, out Setting? setting) ? setting.Get(Record) : null;

    public static bool GetValueBool(string key) => GetValue(key) is "1";

    /// <summary>Stores a value and applies the settings. An unknown key changes nothing.</summary>
    public static void SetValue(string key, object? value)
    {
        Log.Info($"GameSettingCtrl.SetValue {key} / {Text(value)}");
        if (!Settings.TryGetValue(key, out Setting? setting)) return;
        setting.Set(Record, value);
        ApplySetting();
    }

    /// <summary>Shows a value without storing it, for changes that the player still has to confirm.</summary>
    public static void TrySetValue(string key, object? value)
    {
        string text = Text(value);
        switch (key)
        {
            case "effectLevel": setEffectLevel(text); break;
            case "resolution": setResolution(text, Record.fullScreen); break;
            case "fullScreen": setResolution(Record.resolution, text == "1"); break;
        }
    }

    public static void ApplySetting()
    {
        GlobalAudioCtrl.I?.UpdateVolumes();
        setResolution(Record.resolution, Record.fullScreen);
        setEffectLevel(Record.effectLevel);
        setFps(Record.frameRate);
        Record.shadow = Record.volmeEffect;
        UIEvent.dispatch(UIEventType.SETTING_UPDATE);
    }

    /// <summary>A window of that size, or the whole screen with the fight drawn that fine. What is no size leaves the window as it is.</summary>
    public static void setResolution(string? value, bool fullScreen)
    {
        if (string.IsNullOrEmpty(value) || Window is not { } window || _shown == (window, value, fullScreen)) return;
        bool isFirst = _shown?.Window != window;
        _shown = (window, value, fullScreen);
        if (isFirst && window.IsSizeGiven) return;
        Log.Info($"setResolution,{value},{fullScreen}");
        if (ResolutionVO.Parse(value) is not { } size)
        {
            Log.Warning($"\"{value}\" is no resolution; the window keeps its size. Choose one in the settings.");
            return;
        }
        window.IsFullScreen = fullScreen;
        if (!fullScreen) window.Size = Fitting(size, window.ScreenResolution);
        window.RenderScale = fullScreen ? Math.Clamp(size.height / (float)window.ScreenResolution.Height, 0.25f, 1) : 1;
    }

    private static (int Width, int Height) Fitting(ResolutionVO size, (int Width, int Height) screen)
    {
        float part = MostOfScreen * Math.Min(screen.Width / (float)size.width, screen.Height / (float)size.height);
        part = Math.Min(1, Math.Max(part, LeastWidth / (float)size.width));
        return ((int)MathF.Round(size.width * part), (int)MathF.Round(size.height * part));
    }

    /// <summary>Sets what the level stands for; an unknown level changes nothing.</summary>
    public static void setEffectLevel(string value)
    {
        if (!Levels.TryGetValue(value, out EffectFlags? level)) return;
        qualityLevel = level.Quality;
        (Record.shadow, Record.mapEffect, Record.baseLight, Record.mapLight) = (level.Shadow, level.MapEffect, level.BaseLight, level.MapLight);
        Record.sameEffectGap = level.SameEffectGap;
    }

    public static void setFps(int frameRate)
    {
        if (Window is not { } window) return;
        int target = frameRate > 0 ? frameRate : UncappedFrameRate;
        if (window.TargetFrameRate == target && !window.VerticalSync) return;
        Log.Info($"Application.targetFrameRate {window.TargetFrameRate}");
        window.VerticalSync = false;
        window.TargetFrameRate = target;
    }

    private static Setting Flag(Func<GameSettingModel, bool> get, Action<GameSettingModel, bool> set) =>
        new(s => get(s) ? "1" : "0", (s, value) => set(s, value is "1"));

    private static float Volume(object? value) => Math.Clamp(Convert.ToSingle(value, CultureInfo.InvariantCulture), 0, 1);

    private static int Whole(object? value) => Convert.ToInt32(value, CultureInfo.InvariantCulture);

    private static string Text(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    private sealed record Setting(Func<GameSettingModel, object> Get, Action<GameSettingModel, object?> Set);

    private sealed record EffectFlags(int Quality, bool Shadow, bool MapEffect, bool BaseLight, bool MapLight, float SameEffectGap);
}
