using SkiaSharp;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens.Parts;

/// <summary>The controls on a touch screen: glass over the fight, lamplight under the finger.</summary>
public static class TouchControls
{
    public static void AddTo(PieceSet set)
    {
        set.Add("touch-button", 120, 120, "button on the touch screen", canvas => Disc(canvas, 60, 56, Colour("night/60"), Colour("bone")));
        set.Add("touch-button-on", 120, 120, "the same under a finger", canvas =>
        {
            Glow(canvas, 60, 60, 60, Colour("lamp/80"));
            Disc(canvas, 60, 54, Colour("ember/85"), Colour("flame"));
        });
        set.Add("touch-pad", 240, 240, "d-pad", canvas =>
        {
            Disc(canvas, 120, 116, Colour("night/45"), Colour("mist/60"));
            for (int arm = 0; arm < 4; arm++) Arm(canvas, arm, Colour("ink/80"), Colour("bone"));
        });
        set.Add("touch-pad-on", 240, 240, "its upper arm under a finger; turned for the others", canvas => Arm(canvas, 0, Colour("ember"), Colour("flame")));
        set.Add("touch-stick", 240, 240, "ground of the joystick", canvas => Disc(canvas, 120, 116, Colour("night/45"), Colour("mist/60")));
        set.Add("touch-knob", 100, 100, "knob of the joystick", canvas => Disc(canvas, 50, 46, Colour("slate/90"), Colour("lamp")));
        set.Add("touch-frame", 120, 120, "round a control that is being moved", canvas =>
        {
            using SKPaint paint = Line(Colour("lamp"), 4);
            paint.PathEffect = SKPathEffect.CreateDash([14, 8], 0);
            canvas.DrawRect(3, 3, 114, 114, paint);
        }, [20, 20, 20, 20]);
    }

    private static void Disc(SKCanvas canvas, float middle, float radius, SKColor fill, SKColor rim)
    {
        using SKPaint glass = Fill(fill), line = Line(rim, 3);
        canvas.DrawCircle(middle, middle, radius, glass);
        canvas.DrawCircle(middle, middle, radius - 1.5f, line);
    }

    /// <summary>An arm of the cross with its arrow head, turned by quarters.</summary>
    private static void Arm(SKCanvas canvas, int quarter, SKColor fill, SKColor mark)
    {
        canvas.Save();
        canvas.RotateDegrees(90 * quarter, 120, 120);
        using SKPath arm = Polygon(84, 78, 84, 20, 92, 12, 148, 12, 156, 20, 156, 78, 120, 112), head = Polygon(120, 30, 138, 56, 102, 56);
        canvas.Draw(arm, Fill(fill));
        canvas.Draw(arm, Line(mark.WithAlpha(150), 2));
        canvas.Draw(head, Fill(mark));
        canvas.Restore();
    }
}
