using System.Numerics;
using Yearlight.Battle;
using Yearlight.Data.Bindings;
using Yearlight.Engine.Models;
using Yearlight.Fixtures;
using Yearlight.Input.Touch;
using Yearlight.Platform.Ui;
using static Yearlight.Input.InputQuery;

namespace Yearlight.Input;

public sealed class TouchTests : InputFixture
{
    private readonly ScreenTouchInput _screen;

    public TouchTests()
    {
        _screen = new ScreenTouchInput();
        Canvas.Show(_screen);
        Game.RunFrames(1);
        _screen.UpdateBySet(new ScreenInputSetParam
        {
            arrowSet = At(200, 200, 300), joystickSet = At(200, 200, 300), attckSet = At(100, 100, 100), jumpSet = At(250, 100, 100),
            dashSet = At(100, 250, 100), skillSet = At(250, 250, 100), bishaSet = At(400, 100, 100), specialSet = At(400, 250, 100),
            zeltorSet = At(100, 400, 100), paueSet = At(0, -100, 60),
        });
        Devices.Touch.IsPresent = true;
        Game.RunFrames(1);
    }

    private IInput Source => _screen;

    [Fact]
    public void Each_finger_holds_its_control_and_buttons_do_not_exclude_each_other()
    {
        Touch(1, 100, 200);                       // left arm of the d-pad
        Touch(2, 1280 - 100, 100);                // attack
        Touch(3, 1280 - 250, 100);                // jump
        Game.RunFrames(2);
        Assert.Equal([moveLeft, jump, attack, attackAir], AllAsked());

        GameCtrl.GLOBAL_CONTROL_ABLE = false;
        Assert.Empty(AllAsked());
        Assert.True(Source.Skip() && Source.getCurrentKeyState() is { A: true, J: true, K: true });

        Devices.Touch.Lift(1);
        Devices.Touch.Lift(2);
        Devices.Touch.Lift(3);
        Game.RunFrames(2);
        Assert.Equal(default, Source.getCurrentKeyState());
    }

    [Fact]
    public void Transforming_travels_as_attack_and_jump_and_pausing_needs_no_control()
    {
        Touch(1, 1280 - 100, 400);
        Touch(2, 640, 620);
        Game.RunFrames(2);
        GameCtrl.GLOBAL_CONTROL_ABLE = false;
        Assert.True(Source.pause() && Source.getCurrentKeyState() is { J: true, K: true, P: false });
    }

    [Theory]
    [InlineData(false, -60, 30, -1, 0)]
    [InlineData(false, -60, 60, 0, 0)]
    [InlineData(false, 0, 60, 0, 1)]
    [InlineData(false, -50, 0, 0, 0)]
    [InlineData(true, -60, 60, 0, 1)]
    [InlineData(true, -70, 60, -1, 1)]
    public void The_pads_corners_press_what_its_zones_say(bool fourAxes, float x, float y, int across, int up) =>
        Assert.Equal(new Vector2(across, up), new TouchDPad(default) { CustomSize = 300, HasFourAxes = fourAxes }.GetTouchDirection(new Vector2(x, y)));

    [Fact]
    public void The_players_own_layout_goes_before_the_games()
    {
        GlobalModel.I.gameSettingModel.screenInput = new ScreenInputSetParam { arrowType = TouchArrowType.JoyStick, attckSet = At(10, 20, 77) };
        _screen.ReloadSet();
        Assert.Equal(TouchArrowType.Arrow, _screen.Arrow.ArrowType);

        GlobalModel.I.gameSettingModel.screenInput.Enable = true;
        _screen.ReloadSet();
        Assert.Equal((TouchArrowType.JoyStick, 77, false), (_screen.Arrow.ArrowType, _screen.BtnAttack.CustomSize, _screen.Arrow.pad.ActiveSelf));
    }

    private static ScreenInputSetVO At(float x, float y, float size) => new() { offset = new Vector2(x, y), size = size, alpha = 1 };

    private void Touch(int finger, float x, float y) => Devices.Touch.Press(finger, new Vector2(x, 720 - y));

    private IEnumerable<InputQuery> AllAsked() => Enum.GetValues<InputQuery>().Where(Source.Asks);
}
