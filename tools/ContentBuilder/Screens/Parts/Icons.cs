using SkiaSharp;
using static System.MathF;
using static Yearlight.ContentBuilder.Screens.Lettering;
using static Yearlight.ContentBuilder.Screens.Ornaments;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens.Parts;

/// <summary>Icons of 40 x 40, flat two-tone shapes with an ink rim; the keys of the keyboard and the pad.</summary>
public static class Icons
{
    public static void AddTo(PieceSet set)
    {
        Rewards(set);
        States(set);
        Devices(set);
        Menus(set);
        Keys(set);
    }

    private static void Icon(PieceSet set, string name, string use, Action<SKCanvas> draw) => set.Add("icon-" + name, 40, 40, use, draw);

    /// <summary>What can be won and unlocked.</summary>
    private static void Rewards(PieceSet set)
    {
        Icon(set, "exp", "experience", canvas =>
        {
            using var path = Polygon(20, 3, 35, 17, 28, 17, 28, 24, 35, 24, 20, 37, 5, 24, 12, 24, 12, 17, 5, 17);
            using var q = Polygon(20, 3, 36, 19, 27, 19, 27, 36, 13, 36, 13, 19, 4, 19);
            Rim(canvas, q, Colour("foam"), Colour("tide"));
        });
        Icon(set, "ghost", "ghost currency", canvas =>
        {
            using var path = Blade([20, 35, 10, 19, 25, 22, 21, 14, 15, 27, 4, 0], 0);
            Rim(canvas, path, Colour("spark"), Colour("bolt"));
            using var e = Round(17, 24, 3);
            canvas.Draw(e, Fill(Colour("night")));
            using var f = Round(25, 24, 2.6f);
            canvas.Draw(f, Fill(Colour("night")));
        });
        Icon(set, "fighter", "fighter", canvas =>
        {
            using var path = Polygon(6, 37, 9, 26, 16, 23, 24, 23, 31, 26, 34, 37);
            Rim(canvas, path, Colour("blood"), Colour("wine"));
            using var h = Round(20, 14, 8.5f);
            Rim(canvas, h, Colour("bone"), Colour("steel"));
            canvas.Draw(Polygon(11, 14, 13, 5, 24, 3, 30, 9, 28, 13, 20, 9), Fill(Colour("night")));
        });
        Icon(set, "ticket", "try ticket", canvas =>
        {
            using var path = Polygon(5, 12, 30, 6, 32, 12, 30, 17, 34, 21, 36, 27, 11, 34, 9, 28, 11, 24, 7, 19);
            Rim(canvas, path, Colour("flame"), Colour("lamp"));
            using var paint = Line(Colour("ember"), 2);
            paint.PathEffect = SKPathEffect.CreateDash([3, 2.5f], 0);
            canvas.DrawLine(23, 9, 28, 29, paint);
        });
        Icon(set, "assist", "assist", canvas =>
        {
            using var path = Polygon(20, 5, 26, 12, 29, 27, 35, 31, 5, 31, 11, 27, 14, 12);
            Rim(canvas, path, Colour("lamp"), Colour("bronze"));
            using var r = Round(20, 34, 3.6f);
            Rim(canvas, r, Colour("flame"));
        });
        Icon(set, "energy", "online energy", canvas =>
        {
            using var path = Polygon(24, 2, 8, 22, 18, 22, 14, 38, 33, 16, 22, 16);
            Rim(canvas, path, Colour("foam"), Colour("tide"));
        });
        Icon(set, "stage", "stage", canvas =>
        {
            using var path = Polygon(3, 32, 13, 12, 19, 21, 26, 7, 37, 32);
            Rim(canvas, path, Colour("spark"), Colour("bolt"));
            using var r = Round(10, 9, 4);
            Rim(canvas, r, Colour("lamp"));
        });
        Icon(set, "lock", "locked", canvas =>
        {
            using var paint = Line(Colour("night"), 9);
            using var j = Line(Colour("steel"), 4.5f);
            foreach (var q in new[] { paint, j })
                canvas.DrawArc(SKRect.Create(12, 5, 16, 22), 180, 180, false, q);
            using var path = Polygon(7, 17, 33, 17, 31, 36, 9, 36);
            Rim(canvas, path, Colour("lamp"), Colour("bronze"));
            canvas.Draw(Polygon(18, 23, 22, 23, 23, 31, 17, 31), Fill(Colour("night")));
        });
    }

    /// <summary>What state somebody or something is in.</summary>
    private static void States(PieceSet set)
    {
        Icon(set, "video", "watch a video", canvas =>
        {
            using var path = Slab(6, 8, 28, 24);
            Rim(canvas, path, Colour("blood"), Colour("wine"));
            canvas.Draw(Polygon(16, 13, 28, 20, 15, 27), Fill(Colour("white")));
        });
        Icon(set, "ready", "ready, claimed", canvas =>
        {
            using var path = Polygon(4, 21, 10, 15, 17, 22, 33, 5, 37, 11, 18, 34);
            Rim(canvas, path, Colour("foam"), Colour("tide"));
        });
        Icon(set, "picking", "choosing a fighter", canvas =>
        {
            for (int i = 0; i < 3; i++)
            {
                using var path = Slab(5 + i * 11, 14, 7, 12);
                Rim(canvas, path, i == 1 ? Colour("lamp") : Colour("steel"));
            }
        });
    }

    private static void Devices(PieceSet set)
    {
        Icon(set, "keyboard", "plays with the keyboard", canvas =>
        {
            using var path = Box(3, 10, 34, 21, 3);
            Rim(canvas, path, Colour("bone"), Colour("steel"));
            for (int r = 0; r < 2; r++)
                for (int i = 0; i < 5; i++)
                {
                    using var q = Box(7 + i * 5.6f, 14 + r * 5, 3.6f, 3, .6f);
                    canvas.Draw(q, Fill(Colour("night")));
                }
            using var s = Box(12, 24.5f, 16, 3, .6f);
            canvas.Draw(s, Fill(Colour("night")));
        });
        Icon(set, "gamepad", "plays with a pad", canvas =>
        {
            using var path = Polygon(10, 11, 30, 11, 35, 16, 38, 30, 33, 33, 26, 26, 14, 26, 7, 33, 2, 30, 5, 16);
            Rim(canvas, path, Colour("bone"), Colour("steel"));
            using var paint = Fill(Colour("night"));
            canvas.DrawRect(10, 17, 7, 2.4f, paint);
            canvas.DrawRect(12.3f, 14.7f, 2.4f, 7, paint);
            canvas.DrawCircle(27, 16.5f, 2, paint);
            canvas.DrawCircle(31, 20, 2, paint);
        });
        Icon(set, "phone", "phone", canvas =>
        {
            using var path = Box(11, 3, 18, 34, 3);
            Rim(canvas, path, Colour("bone"), Colour("steel"));
            canvas.Draw(Polygon(13.5f, 8, 26.5f, 8, 26.5f, 30, 13.5f, 30), Fill(Colour("deep")));
        });
        Icon(set, "pc", "computer", canvas =>
        {
            using var path = Box(3, 6, 34, 23, 2);
            Rim(canvas, path, Colour("bone"), Colour("steel"));
            canvas.Draw(Polygon(6, 9, 34, 9, 34, 25, 6, 25), Fill(Colour("deep")));
            using var q = Polygon(13, 36, 15, 30, 25, 30, 27, 36);
            Rim(canvas, q, Colour("steel"));
        });
    }

    /// <summary>What opens a part of the menu.</summary>
    private static void Menus(PieceSet set)
    {
        Icon(set, "settings", "settings", canvas =>
        {
            List<SKPoint> p = [];
            for (int i = 0; i < 32; i++)
            {
                float a = i * PI / 16 + .1f, r = i % 4 < 2 ? 17 : 12.5f;
                p.Add(new(20 + Cos(a) * r, 20 + Sin(a) * r));
            }
            using var q = Polygon([.. p]);
            Rim(canvas, q, Colour("bone"), Colour("steel"));
            using var o = Round(20, 20, 5.5f);
            canvas.Draw(o, Fill(Colour("night")));
        });
        Icon(set, "sign", "daily lamp", canvas => Lamp(canvas, 20, 2, .54f, true));
        Icon(set, "gift", "redeem", canvas =>
        {
            using var path = Polygon(6, 17, 34, 17, 32, 36, 8, 36);
            Rim(canvas, path, Colour("blood"), Colour("wine"));
            using var q = Polygon(4, 11, 36, 11, 36, 18, 4, 18);
            Rim(canvas, q, Colour("lamp"), Colour("ember"));
            canvas.Draw(Polygon(17.5f, 11, 22.5f, 11, 22.5f, 36, 17.5f, 36), Fill(Colour("flame")));
            using var paint = Line(Colour("flame"), 3);
            canvas.DrawOval(14.5f, 7.5f, 4.5f, 3, paint);
            canvas.DrawOval(25.5f, 7.5f, 4.5f, 3, paint);
        });
        Icon(set, "signal", "connection", canvas =>
        {
            for (int i = 0; i < 4; i++)
            {
                using var path = Slab(5 + i * 8, 27 - i * 7, 5, 8 + i * 7);
                Rim(canvas, path, Colour("tide"));
            }
        });
        Icon(set, "chat", "talk", canvas =>
        {
            using var path = Polygon(4, 7, 36, 5, 34, 26, 19, 27, 10, 36, 12, 27, 5, 27);
            Rim(canvas, path, Colour("bone"), Colour("steel"));
            using var paint = Fill(Colour("night"));
            for (int i = 0; i < 3; i++)
                canvas.DrawCircle(12 + i * 7.5f, 16.5f, 2, paint);
        });
        Icon(set, "clock", "time", canvas =>
        {
            using var path = Round(20, 20, 15);
            Rim(canvas, path, Colour("bone"), Colour("steel"));
            using var paint = Line(Colour("night"), 3.4f);
            canvas.DrawLine(20, 21, 20, 11, paint);
            canvas.DrawLine(20, 20, 27, 24, paint);
        });
    }

    /// <summary>A key of the keyboard, and the buttons of a pad.</summary>
    private static void Keys(PieceSet set)
    {
        set.Add("key", 34, 32, "keyboard key; the letter is text in style 'label', colour ink", canvas =>
        {
            using var path = Box(1, 1, 32, 30, 5);
            canvas.Draw(path, Fill(Colour("night")));
            using var q = Box(2.5f, 2.5f, 29, 27, 4);
            canvas.Draw(q, Fill(Colour("steel")));
            using var t = Box(4.5f, 2.5f, 25, 22, 3.5f);
            canvas.Draw(t, Fill(Colour("bone")));
        }, [10, 0, 10, 0], null);
        string[] faces = ["down", "right", "left", "up"];
        for (int i = 0; i < 4; i++)
        {
            int n = i;
            set.Add("pad-" + faces[i], 32, 32, "pad: face button, " + faces[i], canvas =>
            {
                using var paint = Fill(Colour("night"));
                canvas.DrawCircle(16, 16, 15.5f, paint);
                paint.Color = Colour("#3a3970");
                canvas.DrawCircle(16, 16, 13.5f, paint);
                (float X, float Y)[] at = [(16, 22.5f), (22.5f, 16), (9.5f, 16), (16, 9.5f)];
                for (int j = 0; j < 4; j++)
                {
                    paint.Color = j == n ? Colour("lamp") : Colour("mist/60");
                    canvas.DrawCircle(at[j].X, at[j].Y, j == n ? 4.6f : 2.4f, paint);
                }
            });
        }
        foreach ((string name, bool upDown, bool leftRight) in new[] { ("all", true, true), ("updown", true, false), ("leftright", false, true) })
            set.Add("pad-cross-" + name, 32, 32, "pad: cross of directions, " + name, canvas =>
            {
                using (var across = Box(2, 10, 28, 12, 3))
                using (var down = Box(10, 2, 12, 28, 3))
                {
                    using var rim = Line(Colour("night"), 4, SKStrokeJoin.Round);
                    canvas.DrawPath(across, rim);
                    canvas.DrawPath(down, rim);
                    canvas.Draw(across, Fill(Colour("#3a3970")));
                    canvas.Draw(down, Fill(Colour("#3a3970")));
                }
                foreach ((float[] arrow, bool isLit) in new[]
                {
                    (new[] { 16, 3.5f, 20.5f, 10, 11.5f, 10 }, upDown), ([16, 28.5f, 20.5f, 22, 11.5f, 22], upDown),
                    ([3.5f, 16, 10, 11.5f, 10, 20.5f], leftRight), ([28.5f, 16, 22, 11.5f, 22, 20.5f], leftRight),
                })
                {
                    using var path = Polygon(arrow);
                    canvas.Draw(path, Fill(Colour(isLit ? "lamp" : "mist/60")));
                }
            });
        foreach (var t in new[] { "LB", "RB", "LT", "RT" })
            set.Add("pad-" + t, 38, 28, "pad: shoulder " + t, canvas =>
            {
                using var path = Box(1, 3, 36, 23, 7);
                canvas.Draw(path, Fill(Colour("night")));
                using var q = Box(3, 5, 32, 19, 6);
                canvas.Draw(q, Fill(Colour("steel")));
                Text(canvas, t, 19, 14.5f, Display, 17, Colour("ink"), .5f);
            });
    }

    private static void Rim(SKCanvas canvas, SKPath path, SKColor fill, SKColor? half = null)
    {
        using (var paint = Line(Colour("night"), 4.5f, SKStrokeJoin.Round)) canvas.DrawPath(path, paint);
        canvas.Draw(path, Fill(fill));
        if (half is { } h)
        {
            canvas.Save();
            canvas.ClipPath(path, SKClipOperation.Intersect, true);
            canvas.Draw(Polygon(22, 0, 40, 0, 40, 40, 14, 40), Fill(h));
            canvas.Restore();
        }
    }

    private static SKPath Round(float x, float y, float r)
    {
        using var builder = new SKPathBuilder();
        builder.AddCircle(x, y, r);
        return builder.Detach();
    }

    private static SKPath Box(float x, float y, float width, float height, float r)
    {
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(new SKRoundRect(SKRect.Create(x, y, width, height), r));
        return builder.Detach();
    }
}
