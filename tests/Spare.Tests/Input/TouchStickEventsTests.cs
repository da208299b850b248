using System.Numerics;
using Yearlight.Fixtures;
using Yearlight.Input.Touch;
using Yearlight.Platform.Ui;

namespace Yearlight.Spare.Input;

public sealed class TouchStickEventsTests : InputFixture
{
    [Fact]
    public void A_finger_on_a_pad_begins_a_direction_holds_it_and_lets_go()
    {
        ScreenTouchInput screen = new();
        Canvas.Show(screen);
        Devices.Touch.IsPresent = true;
        Game.RunFrames(2);
        screen.Arrow.ArrowType = Data.Bindings.TouchArrowType.Arrow;
        TouchDPad pad = screen.Arrow.pad;
        (pad.CustomSize, pad.anchorOffet) = (300, new Vector2(200, 200));
        List<string> told = [];
        TouchStickEvents events = pad.Add(new TouchStickEvents(pad));
        events.onTouchStart += () => told.Add("touch");
        events.onMoveStart += () => told.Add("start");
        events.OnDownLeft += () => told.Add("down");
        events.OnPressLeft += () => told.Add("press");
        events.onMoveEnd += () => told.Add("end");
        events.onTouchUp += () => told.Add("up");

        Devices.Touch.Press(1, new Vector2(100, 720 - 200));
        Game.RunFrames(2);
        Devices.Touch.Lift(1);
        Game.RunFrames(2);
        Assert.Equal(["touch", "start", "down", "press", "up", "end"], told);
    }
}
