using System.Numerics;
using Yearlight.App.Kit;
using Yearlight.App.Kit.TouchEditor;
using Yearlight.Data.Bindings;
using Yearlight.Engine.Models;
using Yearlight.Fixtures;
using Yearlight.Input.Touch;
using Yearlight.Platform.Input;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Ui;

namespace Yearlight.Input;

public sealed class TouchLayoutTests : InputFixture
{
    private readonly ScreenTouchInput _screen;
    private readonly ScreenTouchInputSetter _editor;

    public TouchLayoutTests()
    {
        GlobalModel.I.screenInputSetModel.defaultInputSet.attckSet = new ScreenInputSetVO { offset = new(200, 100), size = 100, alpha = 0.95f };
        Game.Host.World.Add(new SceneObject("interface", new GlobalUI()));
        (_screen, _editor) = (GlobalUI.I!.screenTouchInput, GlobalUI.I.screenTouchInputSetter);
        _editor.Show();
        Game.RunFrames(1);
    }

    private TouchButton Attack => _screen.BtnAttack;

    [Fact]
    public void A_control_follows_the_pointer_and_a_second_tap_lets_go_of_it()
    {
        Drag(from: new(1080, 620), to: new(1050, 600));
        Assert.Equal(new Vector2(230, 120), Attack.anchorOffet);

        _editor.SetItemAlpha(0.3f);
        Drag(from: new(1050, 600), to: new(1050, 600));
        _editor.SetItemAlpha(0.8f);
        Assert.Equal(0.3f, Attack.CustomAlpha);
    }

    [Fact]
    public void All_controls_grow_within_bounds_and_fade_round_to_solid()
    {
        _editor.AddAllSize(1);
        Assert.Equal((100.5f, 200.5f), (Attack.CustomSize, Attack.anchorOffet.X));
        _editor.AddAllAlpha(0.1f);
        Assert.Equal(1, Attack.CustomAlpha);
        Attack.CustomAlpha = 0.15f;
        _editor.AddAllAlpha(-0.1f);
        Assert.Equal(1, Attack.CustomAlpha);

        Attack.CustomSize = Attack.CustomSizeRange.Y;
        Vector2 place = Attack.anchorOffet;
        _editor.AddAllSize(1);
        Assert.Equal((Attack.CustomSizeRange.Y, place), (Attack.CustomSize, Attack.anchorOffet));
    }

    [Fact]
    public void Only_a_confirmed_layout_is_kept()
    {
        Attack.CustomSize = 222;
        Answer(_editor.FindAll<Button>()[^1]);
        Assert.Equal((100, false), (Attack.CustomSize, _editor.ActiveSelf));

        _editor.Show();
        Attack.CustomSize = 222;
        Answer(_editor.FindAll<Button>()[^2]);
        Assert.Equal((222, true), (Attack.CustomSize, GlobalModel.I.gameSettingModel.screenInput.Enable));
    }

    /// <summary>Clicks a button of the editor and answers its question with yes.</summary>
    private void Answer(Button button)
    {
        button.Click();
        Game.RunFrames(30);
        Devices.Press(Key.J);
        Game.RunFrames(30);
        Devices.Release(Key.J);
        Game.RunFrames(30);
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        Devices.Pointer.MoveTo(from);
        Game.RunFrames(1);
        Devices.Pointer.Left.Feed(true);
        Game.RunFrames(1);
        Devices.Pointer.MoveTo(to);
        Game.RunFrames(2);
        Devices.Pointer.Left.Feed(false);
        Game.RunFrames(1);
    }
}
