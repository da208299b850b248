/*
 * Paints one fixed 1280 x 720 picture of a screen and writes it as a PNG. A caller creates a Mock,
 * which starts filled with the night colour, draws from back to front because later calls cover
 * earlier ones, and disposes it, which is when the file is written. Buttons, faces, bars and
 * dialogs are put together from Piece, Text and Picture. Those three and Shape apply Mirrored
 * themselves, so the composed parts pass left-side coordinates and do no flipping. Drawing
 * straight on Canvas skips that mirroring.
 */
using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Screens;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Judging.Mocks;

/// <summary>A screen put together from the same pieces that a game loads.</summary>
public sealed class Mock : IDisposable
{
    private const int Width = 1280, Height = 720;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly string _name;
    private readonly SKBitmap _picture = Pictures.New(Width, Height);

    public Mock(string name)
    {
        _name = name;
        Canvas = new SKCanvas(_picture);
        Canvas.Clear(Colour("night"));
    }

    /// <summary>Where the pictures are written.</summary>
    public static string Folder { get; set; } = "shown";

    /// <summary>
    /// Each row of five gives one output channel from red, green, blue, alpha and an offset. The
    /// three colour rows are nearly equal, which removes the hue; the blue row is a little
    /// stronger, so white comes out as about .79, .79, .95, a cool grey. The last row keeps alpha.
    /// </summary>
    public static SKColorFilter Grey { get; } =
        SKColorFilter.CreateColorMatrix([.25f, .42f, .1f, 0, .02f, .25f, .42f, .1f, 0, .02f, .28f, .45f, .14f, 0, .08f, 0, 0, 0, 1, 0]);

    public SKCanvas Canvas { get; }

    /// <summary>The right side's display is the left one mirrored; letters stay readable.</summary>
    public bool Mirrored { get; set; }

    /// <summary>
    /// The three factors scale their own channel, the small fixed weights mix in a little of the
    /// other two, and lift brightens all three alike. Alpha is kept.
    /// </summary>
    public static SKColorFilter Tint(float red, float green, float blue, float lift = 0) =>
        SKColorFilter.CreateColorMatrix([red, .1f, .1f, 0, lift, .06f, green, .1f, 0, lift, .1f, .1f, blue, 0, lift, 0, 0, 0, 1, 0]);

    /// <summary>A piece in its own size or stretched; a picture of w x h begins its bleed before x, y.</summary>
    public void Piece(string name, float x, float y, float width = -1, float height = -1, float alpha = 1)
    {
        var piece = PieceSet.All[name];
        // A negative size means the piece's own, decided for width and height separately. This
        // must come before the mirroring below, which needs the real width.
        if (width < 0) width = piece.Width;
        if (height < 0) height = piece.Height;
        // An upright piece only changes its place: x 36 with width 500 becomes 744, and the art
        // itself is not reversed. Other pieces are flipped with the canvas instead; doing both
        // would bring the piece back to the left half.
        if (Mirrored && piece.IsUpright) x = Width - x - width;
        // Alpha is expected within 0 to 1; the cast cuts off the fraction, so .5 gives 127.
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(alpha * 255)) };
        Canvas.Save();
        if (Mirrored && !piece.IsUpright) Flip();
        if (piece.Stretches) DrawSlices(piece, x, y, width, height, paint);
        else DrawWhole(piece, x, y, width / piece.Width, height / piece.Height, paint);
        Canvas.Restore();
    }

    public void Text(
        string text, float x, float y, string style = "body", string colour = "bone", float align = 0, string? edge = null, float track = 0,
            float size = 0)
    {
        var (face, styleSize) = Style(style);
        if (size == 0) size = styleSize;
        // Mirroring moves the anchor and swaps the alignment, but not the letters: x 330 with
        // align 0 becomes x 950 with align 1, so the text ends where it would have begun. Centred
        // text stays centred.
        if (Mirrored) (x, align) = (Width - x, 1 - align);
        // The last argument grows with the letters, .16 of their size, but stays at 3 for sizes
        // below 18.75.
        Lettering.Text(Canvas, text, x, y, face, size, Colour(colour), align, track, edge == null ? null : Colour(edge),
            MathF.Max(3, size * .16f));
    }

    /// <summary>A free shape, mirrored with the rest.</summary>
    public void Shape(SKPath path, SKPaint paint)
    {
        Canvas.Save();
        if (Mirrored) Flip();
        Canvas.Draw(path, paint);
        Canvas.Restore();
    }

    /// <summary>A picture of <see cref="MockArt"/>, fitted by its height.</summary>
    public void Picture(string art, float x, float y, float height, bool turned = false, SKPath? clip = null, float alpha = 1,
        SKColorFilter? tint = null)
    {
        var image = MockArt.Get(art);
        float width = image.Width * height / image.Height;
        Canvas.Save();
        if (Mirrored) Flip();
        // The clip is set after the mirroring but before the turn, so it follows the screen's side
        // while its outline is not reversed by turned.
        if (clip != null) Canvas.ClipPath(clip, SKClipOperation.Intersect, true);
        if (turned)
        {
            // Turns the picture inside its own box: with x 100 and width 50 the shift is 250, so
            // 100 lands on 150 and 150 on 100.
            Canvas.Translate(x * 2 + width, 0);
            Canvas.Scale(-1, 1);
        }
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(alpha * 255)), ColorFilter = tint };
        Canvas.DrawImage(image, SKRect.Create(image.Width, image.Height), SKRect.Create(x, y, width, height), Smooth, paint);
        Canvas.Restore();
    }

    public void Button(float x, float y, float width, string label, string state = "idle", string size = "m", string? icon = null,
        float align = 0)
    {
        float height = size switch { "l" => 64, "m" => 52, _ => 40 };
        Piece($"button-{size}-{state}", x, y, width, height);
        bool lit = state is "focus" or "focus2" or "press";
        string colour = lit ? "ink" : state switch { "held" => "lamp", "off" => "mist/70", _ => "bone" };
        string style = size switch { "l" => "heading", "m" => "menu", _ => "label" };
        // Centred labels sit on the middle; others start half a height plus 14 in, or 28 when lit.
        // An idle "m" button thus starts its label at x + 40.
        float at = align == .5f ? x + width / 2 : x + height * .5f + (lit ? 28 : 14);
        if (icon != null)
        {
            // For a centred label the icon hangs to the left of the text, which itself stays in
            // the middle. For a left-aligned one the icon takes the label's place and the label
            // moves right by the icon's side plus 8.
            float side = height * .62f, left = align == .5f ? at - TextWidth(label, style) / 2 - side - 4 : at;
            Piece("icon-" + icon, left, y + (height - side) / 2, side, side, state == "off" ? .5f : 1);
            if (align == 0) at += side + 8;
        }
        Text(label, at, y + height / 2, style, colour, align);
    }

    public void Face(string fighter, float x, float y, string size = "m", string state = "idle", bool grey = false, bool turned = false)
    {
        // Ground, shade and frame are drawn in their own size, so these proportions have to agree
        // with the art of the pieces. The portrait is clipped 1.5 inside the edge and the frame
        // comes last, covering the cut. A locked face borrows the idle frame.
        float height = size switch { "l" => 96, "m" => 76, _ => 48 }, width = height * 1.12f, lean = height * Lean / 2;
        Piece($"face-{size}-ground", x, y);
        using (var clip = Slab(x + lean + 1.5f, y + 1.5f, width - lean * 2 - 3, height - 3))
            Picture("face-" + fighter, x + width / 2 - height * .53f, y - height * .02f, height * 1.06f, turned, clip, 1, grey ? Grey
                : null);
        if (state == "locked")
        {
            Piece($"face-{size}-shade", x, y);
            Piece("icon-lock", x + width / 2 - height * .2f, y + height * .3f, height * .4f, height * .4f);
        }
        Piece($"face-{size}-{(state == "locked" ? "idle" : state)}", x, y);
    }

    /// <summary>The strip at the lower edge that names the keys.</summary>
    public void Keys(params (string Key, string What)[] keys)
    {
        Piece("keybar", 0, 676, Width, 44);
        // Lays the entries out from the right edge leftwards, which is why both the entries and
        // the caps of one entry are walked in reverse: they then read in the order given. "W S" is
        // split into two caps, each at least 30 wide.
        float x = 1240;
        foreach (var (key, what) in keys.Reverse())
        {
            x -= TextWidth(what, "tag");
            Text(what, x, 698, "tag");
            x -= 8;
            foreach (var one in key.Split(' ').Reverse())
            {
                float width = Math.Max(30, TextWidth(one, "tag") + 18);
                x -= width;
                Piece("key", x, 684, width, 28);
                Text(one, x + width / 2, 696, "tag", "ink", .5f);
                x -= 4;
            }
            x -= 22;
        }
    }

    /// <summary>The strip at the upper edge: back, the screen's name, the player.</summary>
    public void Top(string caption, bool back = true, bool player = true)
    {
        Piece("topbar", 0, 0, Width, 76);
        float x = 28;
        if (back)
        {
            Piece("arrow-left", x, 10, 29, 40);
            x += 42;
        }
        Piece("caption", x, 6, TextWidth(caption, "heading") + 250, 52);
        Text(caption, x + 40, 31, "heading", "white");
        // Without the player the right end of the bar stays free, and the room screen puts its own
        // texts there.
        if (!player) return;
        Face("raskel", 1196, 8, "s");
        Text("望潮的渡客", 1186, 20, "tag", "bone", 1);
        Text("L32", 1186, 42, "label", "lamp", 1);
        Piece("exp", 1030, 38, 116, 9);
        Piece("exp-fill", 1030, 38, 74, 9);
        Piece("icon-ghost", 810, 14, 30, 30);
        Text("28450", 846, 29, "label");
        Piece("icon-ticket", 918, 14, 30, 30);
        Text("12", 954, 29, "label");
    }

    /// <summary>
    /// Darkens all that is drawn so far, so it has to come before whatever should stay bright.
    /// </summary>
    public void Shade(float strength = .72f)
    {
        using var paint = Fill(Colour("night").WithAlpha((byte)(strength * 255)));
        Canvas.DrawRect(0, 0, Width, Height, paint);
    }

    public void Ring(float x, float y, float radius)
    {
        // The ring's radius is 222 when the piece is 480 wide, so a radius of 111 needs a side of
        // 240.
        float side = radius / 222 * 480;
        Piece("ring", x - side / 2, y - side / 2, side, side);
    }

    public void Lamp(float x, float y, float scale, bool lit) =>
        Piece(lit ? "lamp-on" : "lamp-off", x - 22.8f * scale, y - 2.8f * scale, 45.5f * scale, 72.4f * scale);

    public void Versus(float x, float y, float size)
    {
        float scale = size / 230;
        Piece("word-vs", x - 150 * scale, y - 130 * scale, 300 * scale, 260 * scale);
    }

    /// <summary>The frame of a leaning window; x and width are measured on its middle line.</summary>
    public void Window(string kind, string state, float x, float y, float width, float height)
    {
        // Half the slant sticks out on each side of the middle line, so the piece starts earlier
        // and is wider by twice that.
        float lean = height * Lean / 2;
        Piece($"{kind}-{state}", x - lean, y, width + lean * 2, height);
    }

    public void Dialog(float x, float y, float width, float height, string title)
    {
        Piece("dialog", x, y, width, height);
        Piece("dialog-lamp", x + width / 2 - 38, y - 54);
        if (title != "") Text(title, x + width / 2, y + 52, "heading", "lamp", .5f);
    }

    public void Dispose()
    {
        // Saved before the bitmap is released. Folder is read here, not when the Mock is created,
        // and a `using` gets here even if the drawing threw.
        Pictures.Save(_picture, Path.Combine(Folder, _name + ".png"));
        Canvas.Dispose();
        _picture.Dispose();
    }

    /// <summary>
    /// Measures at the style's own size and without tracking, so it fits only texts drawn with
    /// those defaults.
    /// </summary>
    private static float TextWidth(string text, string style)
    {
        var (face, size) = Style(style);
        return Lettering.Width(text, face, size);
    }

    /// <summary>
    /// Maps x to 1280 - x by changing the canvas matrix, so callers wrap it in Save and Restore.
    /// </summary>
    private void Flip()
    {
        Canvas.Translate(Width, 0);
        Canvas.Scale(-1, 1);
    }

    private void DrawWhole(Piece piece, float x, float y, float scaleX, float scaleY, SKPaint paint)
    {
        // Bleed is ordered left, top, right, bottom and scales with the piece: 100 wide with 10 on
        // both sides, at scale 2 and x 50, fills 30 to 270.
        float[] bleed = piece.Bleed;
        var target = SKRect.Create(x - bleed[0] * scaleX, y - bleed[1] * scaleY,
            (piece.Width + bleed[0] + bleed[2]) * scaleX, (piece.Height + bleed[1] + bleed[3]) * scaleY);
        Canvas.DrawImage(piece.Image, target, Smooth, paint);
    }

    /// <summary>Nine parts, of which only the middle ones stretch.</summary>
    private void DrawSlices(Piece piece, float x, float y, float width, float height, SKPaint paint)
    {
        float[] bleed = piece.Bleed, slice = piece.Slice;
        // Four edges per axis bound three columns and rows. A piece 100 wide with slices of 20 and
        // bleeds of 5, drawn at x 0 and 300 wide, is cut at 0, 25, 85, 110 and placed at -5, 20,
        // 280, 305: the ends keep their size and the middle grows.
        float[] fromX = [0, slice[0] + bleed[0], piece.Width + bleed[0] - slice[2], piece.Width + bleed[0] + bleed[2]];
        float[] fromY = [0, slice[1] + bleed[1], piece.Height + bleed[1] - slice[3], piece.Height + bleed[1] + bleed[3]];
        float[] toX = [x - bleed[0], x + slice[0], x + width - slice[2], x + width + bleed[2]];
        float[] toY = [y - bleed[1], y + slice[1], y + height - slice[3], y + height + bleed[3]];
        // When the width is less than both end slices, the inner edges would cross. They meet
        // halfway instead: 30 wide with slices of 20 gives 15 for both, and the middle column
        // disappears.
        if (toX[2] < toX[1]) toX[1] = toX[2] = (toX[1] + toX[2]) / 2;
        for (int i = 0; i < 3; i++)
            for (int j = 0; j < 3; j++)
            {
                if (fromX[i + 1] <= fromX[i] || fromY[j + 1] <= fromY[j] || toX[i + 1] <= toX[i]) continue;
                var from = new SKRect(fromX[i], fromY[j], fromX[i + 1], fromY[j + 1]);
                // Neighbouring cells round the same edge value, so they meet on whole pixels
                // without a seam.
                var to = new SKRect(MathF.Round(toX[i]), MathF.Round(toY[j]), MathF.Round(toX[i + 1]), MathF.Round(toY[j + 1]));
                // The cuts are in the piece's units, while the image holds PieceSet.Scale pixels
                // for each.
                Canvas.DrawImage(piece.Image, new SKRect(from.Left * PieceSet.Scale, from.Top * PieceSet.Scale, from.Right * PieceSet.Scale,
                    from.Bottom * PieceSet.Scale),
                    to, new SKSamplingOptions(SKFilterMode.Linear), paint);
            }
    }
}
