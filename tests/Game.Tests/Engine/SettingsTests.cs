using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Engine.Settings;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Objects;

namespace Yearlight.Engine;

public sealed class SettingsTests : IDisposable
{
    private readonly EngineFixture _engine = new();
    private readonly FakeWindow _window = new();
    private int _updates;

    public SettingsTests()
    {
        _engine.Game.Host.Provide<IWindow>(_window);
        _engine.Game.Host.World.Add(new SceneObject("Managers", new GlobalModel()));
        UIEvent.listen(Count);
    }

    public void Dispose()
    {
        UIEvent.unListen(Count);
        _engine.Dispose();
    }

    [Fact]
    public void A_volume_step_leaves_the_window_alone()
    {
        GameSettingCtrl.SetValue("resolution", "1600x900");
        GameSettingCtrl.SetValue("mainVolume", 0.5f);
        GameSettingCtrl.SetValue("nothing", 1);

        Assert.Equal((1, (1600, 900), 180, 2), (_window.Resizes, _window.Size, _window.TargetFrameRate, _updates));
        Assert.Equal(0.5f, GameSettingCtrl.GetValue("mainVolume"));
    }

    [Fact]
    public void A_first_start_fills_the_screen_with_a_whole_picture()
    {
        GlobalModel.I.gameSettingModel.InitDefault();
        GlobalModel.I.gameSettingModel.resolution = "1920x1080";        // the screen's, which is read only once
        GameSettingCtrl.ApplySetting();

        Assert.Equal((true, 0, 1f), (_window.IsFullScreen, _window.Resizes, _window.RenderScale));

        GameSettingCtrl.SetValue("fullScreen", "0");
        Assert.Equal((false, (1728, 972)), (_window.IsFullScreen, _window.Size));       // with room for its frame

        _window.ScreenResolution = (1366, 768);
        GameSettingCtrl.SetValue("resolution", "1366x768");
        Assert.Equal((1280, 720), _window.Size);
    }

    [Fact]
    public void A_size_from_the_command_line_holds_until_the_player_chooses_another()
    {
        _window.IsSizeGiven = true;
        GlobalModel.I.gameSettingModel.resolution = "1600x900";
        GameSettingCtrl.ApplySetting();
        Assert.Equal(0, _window.Resizes);
        GameSettingCtrl.SetValue("resolution", "1280x720");
        Assert.Equal((1280, 720), _window.Size);
    }

    [Theory]
    [InlineData("broken")]
    [InlineData("0x0")]
    [InlineData("999999x5")]
    public void An_unreadable_resolution_keeps_the_window_and_applies_the_rest(string resolution)
    {
        GameSettingModel settings = GlobalModel.I.gameSettingModel;
        (settings.resolution, settings.frameRate) = (resolution, 60);

        GameSettingCtrl.ApplySetting();

        Assert.Equal((0, 60, 1), (_window.Resizes, _window.TargetFrameRate, _updates));
        Assert.Single(_engine.Lines, line => line.Contains($"\"{resolution}\" is no resolution"));
    }

    [Fact]
    public void The_effect_level_sets_the_flags_and_shadows_follow_the_graphics_strength()
    {
        GameSettingCtrl.SetValue("effectLevel", EffectLevel.LOW);
        GameSettingModel settings = GlobalModel.I.gameSettingModel;

        Assert.Equal((false, false, 0.15f, true), (settings.mapEffect, settings.baseLight, settings.sameEffectGap, settings.shadow));
        GameSettingCtrl.SetValue("graphicStrengh", "0");
        Assert.False(settings.shadow || GameSettingCtrl.GetValueBool("graphicStrengh"));
    }

    [Fact]
    public void A_save_of_another_version_is_ignored_and_so_is_what_a_save_lacks()
    {
        var (settings, save) = (new GameSettingModel(), new GameSettingModel { roundTime = 99, version = "V0" });
        settings.P1Input.keySet.up = "<Keyboard>/w";
        settings.LoadSave(save);
        Assert.Equal((60, false), (settings.roundTime, GameSettingModel.SAVE_LOADED));

        save.version = settings.version;
        save.P1Input.keySet.up = "<Keyboard>/x";
        save.effectLevel = null!;
        settings.LoadSave(save);
        Assert.Equal((99, true), (settings.roundTime, GameSettingModel.SAVE_LOADED));
        Assert.Equal(("<Keyboard>/w", EffectLevel.HIGH), (settings.P1Input.keySet.up, settings.effectLevel));

        GlobalModel.I.defaultConfigModel.P1InputKeySet.jump = "<Keyboard>/k";       // a key that the save does not know yet
        settings.CompleteInput();
        Assert.Equal("<Keyboard>/k", settings.P1Input.keySet.jump);
    }

    private void Count(UIEventType type) => _updates++;

    private sealed class FakeWindow : IWindow
    {
        public event Action? Closing { add { } remove { } }
        public event Action<bool>? FocusChanged { add { } remove { } }

        public int Resizes { get; private set; }
        public string Title { get; set; } = "";
        public (int Width, int Height) Size
        {
            get;
            set
            {
                field = value;
                Resizes++;
            }
        }
        public bool IsFullScreen { get; set; }
        public bool IsSizeGiven { get; set; }
        public (int Width, int Height) ScreenResolution { get; set; } = (1920, 1080);
        public bool VerticalSync { get; set; } = true;
        public int TargetFrameRate { get; set; }
        public float RenderScale { get; set; } = 1;
        public bool KeepsScreenOn { get; set; }
        public void Close() { }
    }
}
